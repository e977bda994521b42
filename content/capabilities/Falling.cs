namespace HollowHunt;

/// <summary>Lets go of the body: it falls as it is thrown, and gets up again.</summary>
sealed class Falling : Capability
{
    static readonly Material
        steel = new() { Surface = SurfaceKind.Metal, Color = new(.75f, .5f, .15f), Wear = .5f },
        straw = new() { Surface = SurfaceKind.Cloth, Color = new(.74f, .6f, .3f), Size = .6f };

    public override string Name => "Falling";
    public override string Hint => "Step onto a plate";

    public override KeyAction[] Keys =>
    [
        new("Go limp", KeyCode.Home)
        {
            FormerName = "Let go", During = While.Anywhere, Pressed = c => new() { c.mainRagdollActivator.pushCharacterWithoutForce }
        }
    ];

    public override Corner Corner => new(12, 20, at =>
    {
        // plates that throw whoever steps on them into the straw
        foreach (int side in (int[])[0, 1])
        {
            var plate = at.At(side * 4, 0, 4);
            plate.Box(steel, new(0, .04f, 0), new(1.5f, .08f, 1.5f)).Box(Stuffs.Iron, new(0, .02f, 0), new(1.7f, .06f, 1.7f));
            plate.Put(new("Plate")
            {
                Position = new(0, .5f, 0),
                Parts = [new BoxCollider { IsTrigger = true, Size = new(1, .8f, 1) },
                    new Catapult { throws = side == 0 ? new(0, 3.6f, 4.4f) : new(-1.6f, 5.4f, 3) }]
            });
        }
        for (int i = 0; i < 14; i++) at.Loose(straw, new((i % 5 - 2) * 1.5f + i / 5 * .3f, .3f + i / 5 * .6f, 11.3f + i / 5 * .3f), new(1.3f, .58f, .8f), 9);
    });
}

/// <summary>Throws whoever comes in; the way is seen from the plate.</summary>
public class Catapult : Behaviour
{
    public Vector3 throws;

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.Get<ragdollActivator>() is { } body && !body.isRagdollActive()) body.pushFullCharacter(Transform.ToWorldDirection(throws));
    }
}
