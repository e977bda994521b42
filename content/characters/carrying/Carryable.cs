namespace HollowHunt;

/// <summary>Makes things that can be taken.</summary>
static class Carryable
{
    public const string Tag = "box", ThrownWithBothHands = "Throw Physical Object Two Hands";

    /// <summary>The force of a throw after a second.</summary>
    public const float HardestThrow = 900;

    /// <summary>Metres a second of what weighs next to nothing, when it is thrown as hard as it gets.</summary>
    const float Fastest = 20;

    /// <summary>Metres to which it is heard after a throw: anyhow, and at most.</summary>
    const float Heard = 5, HeardFarthest = 16;

    /// <summary>It floats before whoever takes it. The heavier it is, the slower it flies.</summary>
    /// <param name="knock">Is heard when it hits something; after a throw by monsters, too, who come to look.</param>
    public static SceneObject CanBeTaken(this SceneObject thing, Sound knock)
    {
        float mass = thing.Get<Body>().Mass, speed = Fastest / (1 + mass * .13f);
        thing.Tag = Tag;
        thing.Add(new outlineObjectSystem());
        thing.Add(new Knocking { knock = knock });
        thing.Add(new noiseSystem
        {
            usedOnRigidbody = true, enableOnlyUsedByPlayer = true, noiseRadius = Heard, noiseExpandSpeed = NoiseRings.SpeedTo(Heard),
            useRigidbodyCollisionSpeed = true, collisionNoiseMultiplier = 1.5f, maxCollisionSpeedValue = HeardFarthest - Heard,
            useNoiseDetection = true, noiseDetectionLayer = 1 << GameLayers.Hunters,
        });
        thing.Add(new grabObjectProperties
        {
            objectWeight = mass, useCustomMassToThrow = true, customMassToThrow = HardestThrow * Time.UsualStep / (speed * mass)
        });
        return thing;
    }

    /// <summary>It is carried before the chest, by the sides that are left and right of whoever takes it.</summary>
    public static SceneObject TakesBothHands(this SceneObject thing, Vector3 size, Sound knock)
    {
        SphereCollider near = new() { IsTrigger = true, Radius = size.Length() / 2 + .75f };
        SceneObject pose = new("In the hands"), seen = new("Before the eyes"), right = new("Right end"), left = new("Left end");
        thing.CanBeTaken(knock);
        foreach (var part in (SceneObject[])[new("Reach") { Layer = GameLayers.Usable, Parts = [near] }, pose, seen, right, left]) thing.Add(part);
        TakenByItsSides sides = new() { size = size, held = pose.Transform, seen = seen.Transform, right = right.Transform, left = left.Transform };
        thing.Add(sides);
        var settings = thing.Get<grabObjectProperties>();
        (settings.useEventToSetPlayer, settings.eventToSetPlayer) = (true, new() { sides.TurnTo });
        thing.Add(new grabPhysicalObjectSystem
        {
            grabObjectTrigger = near, layerForUsers = 1 << GameLayers.Characters, colliderScale = size,
            useReferencePositionForEveryView = true, referencePositionThirdPerson = pose.Transform, referencePositionFirstPerson = pose.Transform,
            referencePositionFBA = seen.Transform, rightHandPosition = right.Transform, lefHandPosition = left.Transform,
            changeAnimationSpeed = true, animationSpeed = Pace(thing.Get<Body>().Mass), setNewMovementTreeID = true, newMovementTreeID = Holds.Load,
            useThrowAnimationOnCharacterEnabled = true, throwAnimationTwoHands = ThrownWithBothHands, useDelayToThrowObjectDuringAnimation = true,
            delayToThrowObjectDuringAnimation = .2f, disableRunOnGrabbedObject = true, disableJumpOnGrabbedObject = true, disableCrouchOnGrabbedObjet = true,
        });
        return thing;
    }

    /// <summary>Of 1 for a run: the heaviest that anybody lifts leaves him a slow walk.</summary>
    static float Pace(float mass) => Maths.Lerp(.85f, .38f, mass / 40);
}

/// <summary>A box that nobody has to turn round before he takes it: it goes up as it lies, with the sides to his hands that are nearest to them.</summary>
public class TakenByItsSides : Behaviour
{
    public Vector3 size;
    /// <summary>How it is carried, a little higher before the eyes of its carrier, and where his hands are.</summary>
    public Transform held, seen, right, left;

    public void TurnTo(SceneObject carrier)
    {
        if (carrier is null) return;

        var way = carrier.Transform.ToLocalPoint(Transform.Position).WithY(0);
        var ahead = way.Length() < .1f ? carrier.Transform.Rotation : carrier.Transform.Rotation * Quaternion.Look(way);
        var lies = ahead.Inverted * Transform.Rotation;
        var front = Nearest(Vector3.Transform(Vector3.Forward, lies), default);
        var turn = Quaternion.Look(front, Nearest(Vector3.Transform(Vector3.Up, lies), front));

        var across = Vector3.Abs(Vector3.Transform(size, turn));
        held.SetLocalPose(new(0, 0, across.Z / 2), turn);
        // a low thing is held higher, a high one doesn't fill the view
        seen.SetLocalPose(new(0, Math.Clamp(.22f - across.Y / 2, 0, .1f), across.Z / 2 + .04f), turn);
        Put(right, 1);
        Put(left, -1);

        void Put(Transform hand, int side)
        {
            Grip grip = new(new(side * across.X / 2, -across.Y * .2f, -across.Z * .25f), new(0, -.15f, 1), new(side, 0, 0));
            hand.SetLocalPose(Vector3.Transform(grip.Wrist, turn.Inverted), turn.Inverted * grip.Turn);
        }
    }

    /// <summary>The axis that a direction comes nearest to, beside one that is taken.</summary>
    static Vector3 Nearest(Vector3 way, Vector3 taken)
    {
        way *= Vector3.One - Vector3.Abs(taken);
        var size = Vector3.Abs(way);
        return size.X >= size.Y && size.X >= size.Z ? new(MathF.Sign(way.X), 0, 0)
            : size.Y >= size.Z ? new(0, MathF.Sign(way.Y), 0) : new(0, 0, MathF.Sign(way.Z));
    }
}

/// <summary>A thing that is heard when it hits another, the harder the louder.</summary>
public class Knocking : Behaviour
{
    /// <summary>Metres a second from which on it is heard, and with which it is as loud as it gets.</summary>
    const float Softest = .7f, Hardest = 7;
    /// <summary>Seconds, so that nothing rattles.</summary>
    const float Between = .12f;

    public Sound knock;

    float last;

    protected override void OnContactEnter(Contact contact)
    {
        float speed = contact.RelativeVelocity.Length();
        if (speed < Softest || Time.Now < last + Between) return;

        last = Time.Now;
        Sounds.PlayAt(knock, contact.Point, MathF.Min(speed / Hardest, 1), Chance.Range(.92f, 1.08f));
    }
}
