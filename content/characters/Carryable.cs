namespace HollowHunt;

/// <summary>Makes things that can be taken.</summary>
static class Carryable
{
    public const string Tag = "box", ThrownWithBothHands = "Throw Physical Object Two Hands";

    /// <summary>The force of a throw after a second.</summary>
    public const float HardestThrow = 900;

    /// <summary>Metres a second of what weighs next to nothing, when it is thrown as hard as it gets.</summary>
    const float Fastest = 20;

    /// <summary>It floats before whoever takes it. The heavier it is, the slower it flies.</summary>
    /// <param name="knock">Is heard when it hits something.</param>
    public static SceneObject CanBeTaken(this SceneObject thing, Sound knock)
    {
        float mass = thing.Get<Body>().Mass, speed = Fastest / (1 + mass * .13f);
        thing.Tag = Tag;
        thing.Add(new outlineObjectSystem());
        thing.Add(new Knocking { knock = knock });
        thing.Add(new grabObjectProperties
        {
            objectWeight = mass, useCustomMassToThrow = true, customMassToThrow = HardestThrow * Time.PhysicsStep / (speed * mass)
        });
        return thing;
    }

    /// <summary>It is carried before the chest, with its long side across.</summary>
    public static SceneObject TakesBothHands(this SceneObject thing, Vector3 size, Sound knock)
    {
        const float low = .25f;
        SphereCollider near = new() { IsTrigger = true, Radius = size.Length() / 2 + .75f };
        SceneObject pose = new("In the hands") { Position = new(0, 0, size.X / 2), Angles = new(0, 90, 0) };
        // higher, so that its carrier sees what he has
        SceneObject seen = new("Before the eyes") { Position = new(0, .08f, size.X / 2 + .04f), Angles = new(0, 90, 0) };
        thing.CanBeTaken(knock);
        foreach (var part in (SceneObject[])[new("Reach") { Layer = GameLayers.Usable, Parts = [near] }, pose, seen, Hand("Right end", 1),
            Hand("Left end", -1)]) thing.Add(part);
        thing.Add(new grabPhysicalObjectSystem
        {
            grabObjectTrigger = near, layerForUsers = 1 << GameLayers.Characters, colliderScale = size,
            useReferencePositionForEveryView = true, referencePositionThirdPerson = pose.Transform, referencePositionFirstPerson = pose.Transform,
            referencePositionFBA = seen.Transform, rightHandPosition = thing.Transform.Find("Right end"), lefHandPosition = thing.Transform.Find("Left end"),
            changeAnimationSpeed = true, animationSpeed = .7f, setNewMovementTreeID = true, newMovementTreeID = Holds.Load,
            useThrowAnimationOnCharacterEnabled = true, throwAnimationTwoHands = ThrownWithBothHands, useDelayToThrowObjectDuringAnimation = true,
            delayToThrowObjectDuringAnimation = .2f, disableRunOnGrabbedObject = true, disableJumpOnGrabbedObject = true, disableCrouchOnGrabbedObjet = true,
        });
        return thing;

        SceneObject Hand(string name, int side)
        {
            Grip grip = new(new(size.X * .1f, -size.Y * low, side * size.Z / 2), new(-1, -.15f, 0), new(0, 0, side));
            return new(name) { Position = grip.Wrist, Angles = grip.Turn.Angles };
        }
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
