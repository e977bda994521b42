namespace HollowHunt;

/// <summary>Simple things that can be moved.</summary>
public static class LooseThings
{
    static readonly Mesh box = new MeshBuilder().Box(Vector3.Zero, Vector3.One).Build("Box");

    /// <summary>A box with weight, in kilograms.</summary>
    public static SceneObject Loose(this Site at, Material material, Vector3 center, Vector3 size, float mass) => at.Put(new("Box")
    {
        Position = center,
        Parts = [new Body { Mass = mass, Smooth = true }, new BoxCollider { Size = size }, new Divisible(),
            new SceneObject("Shape") { Scale = size, Parts = [new MeshRenderer { Mesh = box, Material = material }] }],
    });
}

/// <summary>Puts a new thing into its place some time after the old one is gone.</summary>
public class Restocked : Behaviour
{
    const float After = 4;

    public SceneObject template;

    SceneObject present;
    float goneAt = -After;

    protected override void OnFrame()
    {
        if (present != null)
        {
            goneAt = Time.Now;
            return;
        }
        if (Time.Now > goneAt + After) present = template.Clone(Transform.Position, Transform.Rotation);
    }
}
