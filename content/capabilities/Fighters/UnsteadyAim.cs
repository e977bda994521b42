namespace HollowHunt;

/// <summary>
/// Somebody of the AI doesn't hit all he aims at: his sights wander about the target, the more the faster it passes before him.
/// They come nearer to it while he aims, and away again when something happens to him.
/// </summary>
public class UnsteadyAim : Behaviour
{
    /// <summary>Degrees to each side by which he is off as soon as he has settled, and for each degree that the target passes in a second.</summary>
    const float Sways = 1.4f, Trails = .15f;
    /// <summary>Seconds in which an error changes, and in which he settles.</summary>
    const float Wanders = .35f, Settles = 1.2f;
    /// <summary>By how much more he is off with his first shots, while he walks, while it is another one's turn, and while the player can't see him.</summary>
    const float AtFirst = 2.2f, OnTheWay = 1.2f, OutOfTurn = 1.25f, Unseen = 2;

    public findObjectivesSystem mind;
    public AIRangedCombatBrain brain;
    /// <summary>What he looks along; a child of his eyes.</summary>
    public Transform sights;
    /// <summary>1 for a good shot, more for others.</summary>
    public float sway = 1;

    Vector2 error;
    Vector3 seenAt;
    SceneObject target;
    float passes, settled, health, looksAgain;
    bool unseen;

    protected override void OnAfterFrame()
    {
        if (mind is not { onSpotted: true, placeToShoot: { } aim } || mind.AIPaused)
        {
            (settled, target) = (0, null);
            sights.LocalRotation = Quaternion.Identity;
            return;
        }

        float frame = Time.FrameTime;
        var way = aim.Position - sights.Position;
        if (target != mind.targetToAttack)
        {
            target = mind.targetToAttack;
            seenAt = aim.Position;
            passes = settled = 0;
        }
        if (frame > 0) passes = Maths.Lerp(passes, Vector3.Angle(way, seenAt - sights.Position) / frame, MathF.Min(1, frame * 5));
        seenAt = aim.Position;
        settled = IsShaken() ? 0 : MathF.Min(1, settled + frame / Settles);

        float off = MathF.Sqrt(Sways * Sways + Trails * Trails * passes * passes) * sway * Maths.Lerp(AtFirst, 1, settled);
        if (brain.walkActive) off *= OnTheWay;
        if (brain.waitToActivateAttackActive) off *= OutOfTurn;
        if (IsUnseen()) off *= Unseen;
        float share = MathF.Min(1, frame / Wanders), push = MathF.Sqrt(2 * share);
        error += -error * share + new Vector2(Normal, Normal) * push;
        sights.Rotation = Quaternion.Look(way, Vector3.Up) * Quaternion.Euler(error.Y * off, error.X * off, 0);
    }

    /// <summary>He was hurt, or hasn't raised his weapon yet.</summary>
    bool IsShaken()
    {
        float before = health;
        health = Get<health>().healthAmount;
        return health < before || !mind.playerControllerManager.isPlayerAiming();
    }

    /// <summary>The player is to learn where he stands before he is hit from there.</summary>
    bool IsUnseen()
    {
        if (Time.Now < looksAgain) return unseen;

        looksAgain = Time.Now + .4f;
        return unseen = target.Get<playerComponentsManager>()?.mainPlayerCamera?.mainCamera is { } eyes && !Prompter.Shows(eyes, Transform.Position);
    }

    /// <summary>0 in the middle, and 1 away from it as a rule.</summary>
    static float Normal => (Chance.Share + Chance.Share + Chance.Share - 1.5f) * 2;
}
