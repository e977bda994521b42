/*
 * Builds a crate that a character can drag, and runs each hold on it from beginning to end.
 * HeavyCrate puts the object together and wires a device to Drayman.TakeOrLetGo, which turns to
 * Take or LetGo by what the device says. Between the two, who keeps the holder; it is null while
 * nobody has hold. Drayman.OnFrame moves the hand places to the holder's side and ends the hold by
 * way of the device when he can't go on. While the crate is held, Feeler tells the load whether
 * something fixed is in the way.
 */
namespace HollowHunt;

/// <summary>A crate too heavy to lift, with a bar on each side: whoever takes hold of it drags and pushes it about.</summary>
static class HeavyCrates
{
    const float Size = 1.05f, High = .94f, Bar = .3f;

    static readonly Sound scraped = Blows.Wood("heavy crate", 90, .8f);

    public static SceneObject HeavyCrate(this Site at)
    {
        // Everything here is measured from the crate's middle. The pieces gather in a site of
        // their own, and shape.Finish() hands them over as parts of the crate, so they move with
        // it.
        Site shape = new();
        shape.Box(Stuffs.Crate, default, new(Size - .08f, High - .04f, Size - .08f));
        for (int side = 0; side < 4; side++)
        {
            var wall = shape.Turned(side * 90);
            foreach (float y in (float[])[-High / 2 + .05f, High / 2 - .05f]) wall.Box(Stuffs.Oak, new(0, y, Size / 2 - .03f), new(Size, .1f, .06f));
            wall.Box(Stuffs.Oak, new(Size / 2 - .04f, 0, Size / 2 - .04f), new(.08f, High, .08f));
            wall.Tube(Stuffs.Iron, new(-.36f, Bar, Size / 2 + .045f), new(.36f, Bar, Size / 2 + .045f), .016f, sides: 8);
            foreach (int end in (int[])[-1, 1])
                wall.Tube(Stuffs.Iron, new(end * .36f, Bar, Size / 2 - .02f), new(end * .36f, Bar, Size / 2 + .05f), .014f, sides: 6);
        }
        SceneObject right = Hand("Right hand", 1), left = Hand("Left hand", -1), hands = new("Hands") { right, left }, place = new("Place of its holder"),
            ahead = new("Ahead") { Layer = GameLayers.Unseen };
        SphereCollider feeler = new() { IsTrigger = true, Radius = .22f };
        ahead.Add(feeler);
        dragObjectSystem load = new()
        {
            distanceToPlayer = Size / 2 + .48f, checkObstacleRaycastDistance = Size / 2 + .12f, minDistanceToDropObject = .7f, adjustObjectPositionSpeed = 1,
            playerDragPosition = place.Transform, obstacleTrigger = feeler, rightIKHandPosition = right.Transform,
            leftIKHandPosition = left.Transform,
        };
        ahead.Add(new Feeler { load = load });
        var prompt = Usable.Prompt("Heavy Crate", "Take hold", "Let go");
        Drayman drayman = new() { load = load, hands = hands.Transform, prompt = prompt };
        electronicDevice device = drayman.device = new() { useOnlyForTrigger = true, functionToUseDevice = { drayman.TakeOrLetGo } };
        load.eventOnFarFromObject.Add(drayman.Leave);
        // The middle has to be half the height up, .94 / 2 + .01 = .48, which leaves the bottom 1
        // cm clear of the spot. The body starts out locked, as it is after LetGo.
        return at.Put(new("Heavy Crate")
        {
            Position = new(0, High / 2 + .01f, 0),
            Parts =
            [
                new Body { Mass = 120, Smooth = true, Locks = Drayman.StandsFast }, new BoxCollider { Size = new(Size, High, Size) },
                ImpactSurfaces.Of(Stuffing.Wood, moves: true), load, drayman, new Knocking { knock = scraped },
                new SceneObject("Reach")
                {
                    Tag = Usable.Tag, Layer = GameLayers.Usable, Parts = [new SphereCollider { IsTrigger = true, Radius = Size }, prompt, device]
                },
                hands, place, ahead, .. shape.Finish(),
            ],
        });

        static SceneObject Hand(string name, int side)
        {
            // Side is 1 for right and -1 for left. Both hands lie on the bar at the crate's back,
            // z = -.525 - .045 = -.57, so they need no turn when the holder looks the same way as
            // the crate.
            Grip grip = new(new(side * .24f, Bar + .02f, -Size / 2 - .045f), new(0, -.5f, 1), new(0, 1, .5f));
            return new(name) { Position = grip.Wrist, Angles = grip.Turn.Angles };
        }
    }
}

/// <summary>Holds somebody to a crate while he drags it: slowly, with both hands, and without turning his back on it.</summary>
public class Drayman : Behaviour
{
    const float Pace = .45f;

    /// <summary>Nobody shoves it along by just walking into it.</summary>
    internal const Locks StandsFast = Locks.PositionX | Locks.PositionZ | Locks.Rotation;

    public dragObjectSystem load;
    /// <summary>Turns to the side at which somebody has it.</summary>
    public Transform hands;
    public deviceStringAction prompt;
    public electronicDevice device;

    playerComponentsManager who;

    public void TakeOrLetGo()
    {
        // The device calls this for both cases. A user without a playerComponentsManager counts as
        // letting go.
        if (device.usingDevice && device.currentPlayer?.Get<playerComponentsManager>() is { } taker) Take(taker);
        else LetGo();
    }

    /// <summary>He has gone, or was taken away from it.</summary>
    public void Leave() => device.cancelUseElectronicDevice();

    /// <summary>
    /// Without this a holder would stay slow and unable to jump once the crate is disabled.
    /// </summary>
    protected override void OnDisable() => LetGo();

    void Take(playerComponentsManager taker)
    {
        who = taker;
        // His hands have to be empty before the hold begins, since OnFrame ends it for whoever is
        // armed with more than fists.
        who.mainPlayerWeaponsManager?.checkIfDisableCurrentWeapon();
        who.mainGrabObjects?.checkIfDropObject();
        load.setCurrentPlayer(who.SceneObject);
        load.grabObject();
        Get<Body>().Locks = Locks.None;

        var legs = who.mainPlayerController;
        // Whatever is changed on his legs from here on, LetGo has to undo, so a new restriction
        // belongs in both.
        legs.activateOrDeactivateStrafeMode(true);
        legs.SlowByLoad(Pace);
        legs.jumpInputPaused = legs.runInputPaused = legs.crouchInputPaused = true;
        who.mainIKSystem?.setGrabedObjectState(true, true,
            [Hand(LimbGoal.RightHand, LimbHint.RightElbow, load.rightIKHandPosition), Hand(LimbGoal.LeftHand, LimbHint.LeftElbow, load.leftIKHandPosition)]);
        Tell(true);

        static grabObjects.handInfo Hand(LimbGoal limb, LimbHint elbow, Transform place) =>
            new() { Name = limb.ToString(), IKGoal = limb, IKHint = elbow, weightLerpSpeed = 3, useHand = true, handTransform = place };
    }

    void LetGo()
    {
        // This asks whether a hold was begun, so that a second call does nothing. The test with !=
        // below asks whether the holder still exists: the load is dropped and the crate locked
        // even when he doesn't.
        if (who is null) return;

        load.dropObject();
        Get<Body>()?.Locks = StandsFast;
        if (who != null)
        {
            var legs = who.mainPlayerController;
            legs.activateOrDeactivateStrafeMode(false);
            legs.PutLoadDown();
            legs.jumpInputPaused = legs.runInputPaused = legs.crouchInputPaused = false;
            who.mainIKSystem?.setGrabedObjectState(false, false, null);
        }
        who = null;
        Tell(false);
    }

    void Tell(bool isHeld)
    {
        prompt.changeActionName(isHeld);
        device.reloadDeviceStringActionOnPlayer();
    }

    protected override void OnFrame()
    {
        if (who is null) return;
        if (who == null || who.mainPlayerController is { isDead: true } or { driving: true } or { canMove: false })
        {
            Leave();
            return;
        }
        // with something else in his hands he has none for it
        if ((who.Now & While.Armed & ~While.Fists) != 0)
        {
            Leave();
            return;
        }
        // the side that looks at him
        const float quarter = 90;
        // Rounds the angle to the nearest quarter turn: 130 / 90 = 1.44 gives 1, thus 90 degrees,
        // and 140 / 90 = 1.56 gives 2, thus 180. The hand places hang below this object, so the
        // arms follow without a new grip.
        float yaw = Maths.AngleBetween(Transform.Angles.Y, who.Transform.Angles.Y);
        hands.LocalRotation = Quaternion.Euler(0, MathF.Round(yaw / quarter) * quarter, 0);
    }
}

/// <summary>Tells a load what is in its way.</summary>
public class Feeler : Behaviour
{
    public dragObjectSystem load;

    readonly List<Collider> met = [];

    protected override void OnPhysicsStep()
    {
        if (!load.objectGrabbed) return;

        met.Clear();
        // The state is set anew on each step, true or false, so it also clears once the way is
        // free.
        Physics.OverlapSphere(Transform.Position, Get<SphereCollider>().Radius, met, GameLayers.Ground, triggers: false);
        // what can be pushed away isn't in the way
        load.setObstacleFoundState(met.Exists(static wall => wall.Body == null));
    }
}
