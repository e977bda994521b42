/*
 * Adds an ability that throws loose bodies upwards around the player. Give puts a Stomp on the
 * character, and the key then finds that component and calls its Begin, so Give has to come first.
 * The corner lays out four crates to try it on, and the recipe builds a yard around it.
 */
namespace HollowHunt;

/// <summary>Everything loose around hops when one stamps.</summary>
sealed class Stomping : Capability
{
    public static readonly SceneRecipe Recipe = new("Stomping", () => Yard.Build(new Stomping()));

    public override string Name => "Stomping";

    public override KeyAction[] Keys => [new("Stomp", KeyCode.Keypad0) { Pressed = c => new() { c.SceneObject.Get<Stomp>().Begin } }];

    public override void Give(playerComponentsManager character, SceneObject player) => character.SceneObject.Add(new Stomp());

    public override Corner Corner => new(6, 5, at =>
    {
        // The crates stand at x = -1.5, -.5, .5 and 1.5; with edges of .5 and centres at .25 they
        // rest on the ground.
        for (int i = 0; i < 4; i++) at.Loose(Stuffs.Crate, new(i - 1.5f, .25f, 3), new(.5f), 6);
    });
}

/// <summary>A foot that comes down hard.</summary>
public class Stomp : Behaviour
{
    const float Reach = 4, Throws = 5;

    readonly List<Collider> around = [];

    public void Begin()
    {
        Physics.OverlapSphere(Transform.Position, Reach, around, triggers: false);
        // A change of velocity takes no account of mass, so light and heavy things leave the
        // ground at the same speed. Colliders without a body, kinematic bodies and the stamper
        // himself are passed over.
        foreach (var one in around)
            if (one.Body is { IsKinematic: false } body && one.SceneObject != SceneObject) body.AddForce(Vector3.Up * Throws, ForceMode.VelocityChange);
    }
}
