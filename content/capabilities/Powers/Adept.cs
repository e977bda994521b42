namespace HollowHunt;

/// <summary>Has powers himself, and uses them against whoever steps into his circle: a raised hand tells it in time.</summary>
public class Adept : Behaviour
{
    /// <summary>Seconds from the raised hand to the first spark, between two of them, and from row to row.</summary>
    const float Gathers = .6f, Between = .28f, Rests = 1.7f;
    const int Row = 3;
    /// <summary>Degrees that he turns in a second.</summary>
    const float Turns = 200;

    /// <summary>Where one stands to be his opponent, seen from where he was put, and metres around it.</summary>
    public Vector3 circle;
    public float wide = 1.8f;

    playerComponentsManager hub;
    Transform eyes;
    Vector3 watched;
    Routine attacks;

    /// <summary>Faces the way in which the circle lies.</summary>
    public static SceneObject Make(Creature who, Vector3 place, Vector3 circle)
    {
        var character = StandIn.Make(who, place);
        var hub = character.Get<playerComponentsManager>();
        SceneObject eyes = new("Eyes") { Position = new(0, 1.5f, .2f) }, muzzle = new("Powers leave here");
        character.Add(eyes);
        character.Add(muzzle);
        Siphon.Fill(hub, 60);
        hub.Add(new otherPowers
        {
            usedByAI = true, powersModeActive = true, mainCameraTransform = eyes.Transform, playerCollider = character.Get<Collider>(),
            layerToDamage = Firearm.Targets, targetForScorchLayer = GameLayers.Ground, generalAttackDamageMultiplier = .5f,
            regeneratePower = true, constantRegenerate = true, regenerateTime = 3, regenerateSpeed = 9,
            aimsettings = new() { rightHand = CastingHand.Palm(hub, Bone.RightHand), leftHand = CastingHand.Palm(hub, Bone.LeftHand) },
            shootsettings = new()
            {
                powersSlotsAmount = 1, powerAmount = 60, maxPowerAmount = 60, shootZone = muzzle.Transform, targetToDamageLayer = Firearm.Targets
            },
        });
        CastingHand.Give(hub);
        Spark.Power.Give(hub);
        character.Add(new Adept { circle = circle });
        return character;
    }

    protected override void OnStart()
    {
        hub = Get<playerComponentsManager>();
        eyes = hub.mainOtherPowers.mainCameraTransform;
        watched = Transform.ToWorldPoint(circle);
    }

    protected override void OnFrame()
    {
        if (Opponent is not { } opponent || !CanFight)
        {
            if (attacks is { IsRunning: true }) BreakOff();
            return;
        }
        var way = opponent.Position - eyes.Position;
        eyes.Rotation = Quaternion.Look(way);
        Transform.Rotation = Quaternion.RotateTowards(Transform.Rotation, Quaternion.Look(way.WithY(0)), Turns * Time.FrameTime);
        if (attacks is not { IsRunning: true }) StartRoutine(ref attacks, Attack());
    }

    bool CanFight => hub.mainPlayerController is { isDead: false, canRagdollMove: true, canMove: true };

    Transform Opponent => Qorvel_Utils.findMainPlayerOnScene() is { } player && Vector3.Distance(player.Transform.Position, watched) < wide
        && !applyDamage.checkIfDead(player) ? player.Get<health>().placeToShoot : null;

    IEnumerator<Wait> Attack()
    {
        var powers = hub.mainOtherPowers;
        powers.useAimMode();
        yield return Wait.Seconds(Gathers);
        for (int i = 0; i < Row; i++)
        {
            powers.shootPower(true);
            powers.shootPower(false);
            yield return Wait.Seconds(Between);
        }
        Lower();
        yield return Wait.Seconds(Rests);
    }

    void BreakOff()
    {
        StopRoutine(ref attacks);
        Lower();
    }

    void Lower()
    {
        if (hub.mainOtherPowers.aimingInThirdPerson) hub.mainOtherPowers.useAimMode();
    }
}
