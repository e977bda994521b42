namespace HollowHunt;

/// <summary>How weapons to strike with are thrown, stick and come back.</summary>
/// <param name="Balance">What it spins about, and what goes ahead; measured like its shape.</param>
/// <param name="Spins">Degrees a second; 0 for what flies like an arrow.</param>
/// <param name="Speed">Metres a second.</param>
public sealed record ArmedThrow(Vector3 Balance, Vector3 Ahead, float Spins, float Speed, float Damage)
{
    /// <summary>For "Action ID": the arm is raised for a throw.</summary>
    const int Raised = 71;

    /// <summary>Metres from its balance to what is at the surface once it sticks.</summary>
    public float Tip { get; init; }

    const string HandsDown = "Hands down";

    static readonly Clip[] moves = [Clips.ThrowWeapon, Clips.CatchWeapon];

    public static readonly AnimationLayer Layer = new("Throwing")
    {
        Parts = BodyParts.UpperBody,
        States =
        [
            new(HandsDown) { Next = [new(Clips.RaisedToThrow.Name, .2f, BodyParameter.Is(Raised))] },
            new(Clips.RaisedToThrow.Name, Clips.RaisedToThrow) { Next = [new(HandsDown, .25f, BodyParameter.IsNot(Raised))] },
            new(Clips.CallWeapon.Name, Clips.CallWeapon) { Next = [new(HandsDown, .25f, "!Action Active Upper Body")] },
            .. moves.Select(clip => new State(clip.Name, clip) { Next = [new(HandsDown, .2f) { After = .85f }] }),
        ],
    };

    /// <summary>Puts what is seen and what hurts on the point that it spins about.</summary>
    public SceneObject Hang(grabPhysicalObjectMeleeAttackSystem weapon, params SceneObject[] parts)
    {
        var turn = Quaternion.Look(Ahead, Vector3.Dot(Ahead, Vector3.UnitY) > .9f ? -Vector3.UnitZ : Vector3.UnitY);
        SceneObject spins = new("Spins"), balance = new("Balance") { Position = Balance, Angles = turn.Angles, Parts = [spins] };
        foreach (var part in parts)
        {
            part.Transform.SetLocalPose(turn.Inverted * (part.Transform.LocalPosition - Balance), turn.Inverted * part.Transform.LocalRotation);
            spins.Add(part);
        }
        // so much of it goes in
        SceneObject tip = new("Tip") { Position = new(0, 0, Tip) };
        spins.Add(tip);
        weapon.mainDamagePositionTransform = tip.Transform;
        (weapon.objectRotationPoint, weapon.objectRotationPointParent) = (spins.Transform, balance.Transform);
        weapon.canThrowObject = true;
        weapon.canReturnObject = weapon.holdToThrowObjectEnabled = weapon.locateObjectstToTrackOnHoldEnabled = true;
        weapon.throwSpeed = Speed;
        weapon.maxTimeOnAirIfNoSurfaceFound = 1.6f;
        weapon.delayToThrowObject = Clips.LetsGoAfter;
        (weapon.throwObjectWithRotation, weapon.throwObjectRotationSpeed) = (Spins > 0, Spins);
        weapon.returnObjectRotationSpeed = Spins;
        weapon.returnObjectWithRotation = Spins > 0;
        weapon.useSplineForReturn = false;
        (weapon.returnSpeed, weapon.resetObjectRotationSpeed) = (4.5f, 6);
        weapon.delayToReturnObject = .15f;
        (weapon.capsuleCastRadius, weapon.capsuleCastDistance) = (.14f, .3f);
        weapon.damageOnSurfaceDetectedOnThrow = Damage;
        weapon.applyDamageOnObjectReturnPath = false;
        weapon.useThrowActionName = weapon.useStartReturnActionName = weapon.useEndReturnActionName = true;
        weapon.throwActionName = Clips.ThrowWeapon.Name;
        weapon.startReturnActionName = Clips.CallWeapon.Name;
        weapon.endReturnActionName = Clips.CatchWeapon.Name;
        return balance;
    }

    /// <summary>Whoever shall throw weapons has to know the movements.</summary>
    public static meleeCombatThrowReturnWeaponSystem Teach(playerComponentsManager character)
    {
        var body = character.SceneObject;
        var fights = character.mainGrabbedObjectMeleeAttackSystem;
        var legs = character.mainPlayerController;
        foreach (var clip in moves) Actions.Add(body, clip.Name, clip.Length * .9f, onTheWay: true);
        var calls = Actions.Add(body, Clips.CallWeapon.Name, 1, onTheWay: true);
        // until it has come
        calls.resumePlayerAfterAction = false;
        calls.stayInState = true;
        calls.removeActionOnEnd = false;

        playerTeleportSystem follows = new() { Name = "Teleport", actionNameUsedOnTeleport = "", changeCameraFovOnTeleport = true };
        meleeCombatThrowReturnWeaponSystem throws = new()
        {
            throwObjectsForceMode = ForceMode.Impulse, throwObjectsLayerToCheck = Firearm.Targets, holdThrowMeleeWeaponAnimatorID = Raised,
            checkIfObjectToFollowOnThrowMeleeWeapon = true,
            useStrafeOnHoldThrowWeapon = true, setNewCameraStateOnThirdPerson = true, newCameraStateOnThirdPerson = "Aim Right",
            mainPlayerTeleportSystem = follows, playerControllerGameObject = body, mainCameraTransform = fights.mainCameraTransform,
            mainAudioSource = fights.mainAudioSource, teleportSpeed = 24, grabMeleeWeaponOnTeleportPositionReached = true, cameraFovOnTeleport = 82,
            // an empty hand isn't held as if there were something in it
            useEventsOnThrowReturnObject = true, eventOnThrowObject = new() { legs.resetPlayerStatusID },
        };
        body.Add(follows);
        body.Add(throws);
        (fights.useThrowReturnMeleeWeaponSystemEnabled, fights.mainMeleeCombatThrowReturnWeaponSystem) = (true, throws);
        return throws;
    }
}

/// <summary>Shows its player where a raised weapon will go.</summary>
public class ThrowMark : Behaviour
{
    public meleeCombatThrowReturnWeaponSystem throws;
    public Image mark;

    public static void Show(SceneObject player, playerComponentsManager character)
    {
        Image mark = new() { Color = Look.Bone.WithAlpha(.9f), Radius = 7, Line = 2, TakesPointer = false };
        ThrowMark shows = new() { throws = character.mainGrabbedObjectMeleeAttackSystem.mainMeleeCombatThrowReturnWeaponSystem, mark = mark };
        player.Add(new SceneObject("Throwing") { new Canvas { Order = -1 }, new SceneObject("Mark") { Pane.At(Align.Center, 14, 14), mark, shows } });
    }

    protected override void OnFrame() => mark.Enabled = throws is { locateObjectstToTrackOnHoldEnabled: true, objectThrown: false };
}
