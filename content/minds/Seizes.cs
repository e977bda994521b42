namespace HollowHunt;

/// <summary>Has caught up with one who doesn't see it: it lays a hand on him, and he turns round to it. Nobody gets away any more.</summary>
public sealed class Seizes : MindState
{
    /// <summary>Metres within which it reaches him; its blow would come from nearer.</summary>
    const float Reach = 2.6f;

    /// <summary>Metres at which it stands before him, and comes up to him when he has turned round.</summary>
    const float Stands = 1.9f;

    /// <summary>Seconds for which it stands there, and in which it has to be over then.</summary>
    const float Holds = 1.25f, Ends = 1.5f;

    /// <summary>Shares of what is left by which he turns to it in a second.</summary>
    const float TurnsRound = 9;

    static readonly Vector3 breast = new(0, 1.2f, 0);

    float since = float.NegativeInfinity;
    playerController victim;

    public override bool IsDue => victim != null;
    public override float Pace => mind.Distance > Stands && !HasLooked ? .5f : HasLooked ? 1 : Pursuit.OnTheSpot;

    /// <summary>He has seen what holds him, and its touch kills.</summary>
    public bool HasLooked => victim != null && Time.Now > since + Holds;

    /// <summary>It came from behind, a moment ago.</summary>
    public bool WasLate => Time.Now < since + Holds + Ends;

    public override void Notice()
    {
        if (victim != null || mind.Now is not Comes || mind.SceneObject.Tag != Passers.Hunter || mind.Distance > Reach
            || mind.Prey is not { } prey || IsHeld(prey) || mind.IsFaced
            || Physics.Line(Here + breast, prey.Transform.Position + breast, GameLayers.Ground, triggers: false)) return;

        (victim, since) = (prey, Time.Now);
    }

    static bool IsHeld(playerController prey) => Prompter.Hunters.Any(hunter => hunter.State<Seizes>()?.victim == prey);

    public override void Begin()
    {
        victim.Take(mind, Claim.Movement | Claim.Turning | Claim.Actions);
        Sounds.Play(mind.creature.Feels, group: SoundGroup.Danger);
    }

    public override void GoOn()
    {
        if (Time.Now > since + Holds + Ends || victim == null || victim.isPlayerDead() || mind.Prey == null)
        {
            Release();
            return;
        }

        var view = victim.Get<playerComponentsManager>().mainPlayerCamera;
        var eyes = view.mainCamera.Transform.Position;
        // all of it, not only a face
        var face = Guise.FaceOf(mind.SceneObject, mind.creature.Face);
        var towards = (face + Here + breast) / 2 - eyes;
        float turn = Vector3.SignedAngle(view.playerCameraTransform.Forward.OnPlane(Vector3.UnitY), towards.OnPlane(Vector3.UnitY), Vector3.UnitY);
        float pitch = -MathF.Atan2(towards.Y, towards.WithY(0).Length()) / Maths.Radians;
        float share = Maths.Approach(TurnsRound, Time.FrameTime);
        view.setLookAngleValue(new(turn * share, float.Lerp(view.lookAngle.Y, pitch, share)));
    }

    public override void End() => Release();

    void Release()
    {
        if (victim != null) victim.GiveBack(mind);
        victim = null;
    }
}
