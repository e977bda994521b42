/*
 * A small range of three barrels, each ringed with crates. Barrel() builds one template, and
 * Restocked gets it at three places. A barrel's health starts Fuse.Light when it is used up; the
 * fuse shows flames, waits, then calls destroyObject on the destroyableObject it shares with the
 * barrel. Only after that does it push the pieces apart, each with its own random speed and spin.
 */
namespace HollowHunt;

/// <summary>Barrels that don't like to be touched, and boxes around them to be thrown about.</summary>
sealed class Blasts : Exhibit
{
    static readonly Material paint = new() { Surface = SurfaceKind.Metal, Color = new(.72f, .16f, .1f), Wear = .5f, Shine = .4f };

    public override string Name => "Blasts";
    public override string Hint => "Shoot at a barrel, from far away";

    public override Corner Corner => new(14, 16, at =>
    {
        var barrel = Barrel();
        at.At(0, 0, 1.5f).Says("Barrels", "They burn for a moment first. Shoot, press -ACTION NAME- and watch.", 2.4f, 0, "Slow motion");
        foreach (var place in (Vector3[])[new(0, 0, 6.5f), new(-3.8f, 0, 9), new(3.2f, 0, 11)])
        {
            // The barrel's middle is its origin and its collider is .9 high, so at .46 it starts
            // .01 above the ground.
            at.Put(new("Barrel's place") { Position = place + new Vector3(0, .46f, 0), Parts = [new Restocked { template = barrel }] });
            // Steps of 1.05 radians are about 60 degrees, so six crates close the ring of radius
            // 1.15 almost exactly.
            for (int i = 0; i < 6; i++)
                at.Loose(Stuffs.Crate, place + new Vector3(MathF.Cos(i * 1.05f) * 1.15f, .2f, MathF.Sin(i * 1.05f) * 1.15f), new(.4f), 4);
        }
    });

    /// <summary>Catches fire when it is damaged, blows up a moment later and falls to pieces.</summary>
    static SceneObject Barrel()
    {
        // The radius of 5.5 reaches from the first barrel to the second, about 4.55 away, but not
        // quite to the third at 5.52.
        destroyableObject whole = new()
        {
            useExplosionForceWhenDestroyed = true, explosionRadius = 5.5f, explosionDamage = 65, explosionForce = 7, forceMode = ForceMode.VelocityChange,
            destroyedParticles = Effects.Explosion, meshesExplosionForce = 5, meshesExplosionRadius = 3, meshesExplosionForceMode = ForceMode.VelocityChange,
            timeToFadePieces = 3,
        };
        // Made before the barrel, because the health below needs its Light and both must hold the
        // same destroyableObject.
        Fuse fuse = new() { whole = whole };
        SceneObject barrel = new("Barrel")
        {
            new BoxCollider { Size = new(.56f, .9f, .56f) }, new Body { Mass = 24, Smooth = true }, ImpactSurfaces.Of(Stuffing.Metal, moves: true),
            new health { healthAmount = 1, deadFuncionCall = { fuse.Light } }, fuse, whole,
        };
        // staves and lids that fly apart
        const int staves = 10;
        for (int i = 0; i < staves; i++)
        {
            // Ten staves stand 36 degrees apart. At radius .285 each has to fill about .185, so a
            // width of .19 leaves no gaps.
            MeshBuilder stave = new() { At = Matrix4x4.CreateRotationY(i * MathF.Tau / staves) };
            stave.Box(new(0, 0, .285f), new(.19f, .88f, .03f));
            // Built before the hoops are added, so this mesh is the bare board.
            var plain = stave.Build("Stave");
            foreach (float high in (float[])[-.42f, -.15f, .15f, .42f]) stave.Box(new(0, high, .297f), new(.2f, .035f, .03f));
            var hooped = stave.Build("Stave");
            barrel.Add(new SceneObject("Stave") { new MeshRenderer { Meshes = [hooped, hooped, hooped, hooped, plain], Material = paint } });
        }
        foreach (float high in (float[])[-.43f, .43f])
            barrel.Add(new SceneObject("Lid")
            {
                new MeshRenderer
                {
                    Mesh = new MeshBuilder().Cylinder(new(0, high - .02f, 0), new(0, high + .02f, 0), .29f, sides: 12).Build("Lid"), Material = paint
                }
            });
        return barrel;
    }
}

/// <summary>Burns for a moment before everything goes.</summary>
public class Fuse : Behaviour
{
    const float Burns = 1.6f;

    public destroyableObject whole;

    public void Light() => StartRoutine(Steps());

    IEnumerator<Wait> Steps()
    {
        var flames = Effects.Fire.Clone(Transform);
        flames.Transform.SetLocalPose(new(0, .45f, 0), Quaternion.Euler(-90, 0, 0));
        yield return Wait.Seconds(Burns);

        flames.Destroy();
        whole.destroyObject();
        // This must follow destroyObject: staves and lids are made without a Body, so there would
        // be no loose pieces to find before it.
        foreach (var piece in GetAllBelow<Body>()) Scatter(piece);
    }

    /// <summary>The blast lifts all pieces alike; each goes its own way from there.</summary>
    void Scatter(Body piece)
    {
        if (piece.IsKinematic) return;

        var aside = (piece.WorldCenterOfMass - Transform.Position).WithY(0).Normalized;
        // VelocityChange leaves mass out of it, so light and heavy pieces gain the same range of
        // speed, on top of what the blast gave them.
        piece.AddForce(aside * Chance.Range(2f, 7f) + Vector3.Up * Chance.Range(-2f, 3f), ForceMode.VelocityChange);
        piece.AngularVelocity = Chance.OnSphere * Chance.Range(4f, 14f);
    }
}
