namespace HollowHunt;

/// <summary>Makes things that can be taken.</summary>
static class Carryable
{
    public const string Tag = "box";

    /// <summary>Metres a second of what weighs next to nothing, when it is thrown as hard as it gets.</summary>
    const float Fastest = 20;

    /// <summary>It floats before whoever takes it. The heavier it is, the slower it flies.</summary>
    public static SceneObject CanBeTaken(this SceneObject thing)
    {
        float mass = thing.Get<Body>().Mass, speed = Fastest / (1 + mass * .13f);
        thing.Tag = Tag;
        thing.Add(new outlineObjectSystem());
        thing.Add(new grabObjectProperties { objectWeight = mass, useCustomMassToThrow = true, customMassToThrow = Carrying.Hardest * Time.PhysicsStep / (speed * mass) });
        return thing;
    }

    /// <summary>It is carried before the chest.</summary>
    public static SceneObject TakesBothHands(this SceneObject thing, Vector3 size)
    {
        SphereCollider near = new() { IsTrigger = true, Radius = size.Length() / 2 + .75f };
        SceneObject pose = new("In the hands") { Position = new(0, 0, size.Z / 2) };
        thing.CanBeTaken();
        thing.Add(new SceneObject("Reach") { Layer = GameLayers.Usable, Parts = [near] });
        thing.Add(pose);
        thing.Add(new grabPhysicalObjectSystem
        {
            grabObjectTrigger = near, layerForUsers = 1 << GameLayers.Characters, colliderScale = size, referencePosition = pose.Transform,
            rightHandPosition = Hand("Right hand", 1), lefHandPosition = Hand("Left hand", -1),
            changeAnimationSpeed = true, animationSpeed = .7f, setNewMovementTreeID = true, newMovementTreeID = Holds.Load,
            disableRunOnGrabbedObject = true, disableJumpOnGrabbedObject = true, disableCrouchOnGrabbedObjet = true,
        });
        return thing;

        Transform Hand(string name, int side)
        {
            if (thing.Transform.Find(name) is { } known) return known;

            Grip grip = new(new(side * size.X / 2, -.02f, 0), new(0, -.2f, 1), new(side, 0, 0));
            SceneObject hand = new(name) { Position = grip.Wrist, Angles = grip.Turn.Angles };
            thing.Add(hand);
            return hand.Transform;
        }
    }
}
