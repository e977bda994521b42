using Qorvel.Audio;

namespace HollowHunt;

/// <summary>What guns are loaded with, and what they leave on the ground.</summary>
public static class Rounds
{
    static readonly Material brass = new() { Surface = SurfaceKind.Metal, Color = new(.85f, .62f, .26f), Metal = .9f, Shine = .6f };

    /// <summary>Seen only as a streak.</summary>
    public static readonly SceneObject Bullet = new("Bullet")
    {
        new projectileSystem(),
        new SceneObject("Streak") { new TrailRenderer { Time = .022f, StartWidth = .014f, EndWidth = .002f, LeastStep = .5f, StartColor = new(1, .86f, .6f, .8f), EndColor = new(1, .6f, .3f, 0) } },
    };

    public static readonly SceneObject Brass = Case("Brass", .0049f, .019f);

    /// <summary>A case on a hard floor.</summary>
    public static readonly Sound[] Clinks = [.. Enumerable.Range(0, 3).Select(i => new Sound($"brass {i}", () =>
        Gunfire.Clack(5200 + i * 700, .11f, i + 40).With(Gunfire.Clack(5600 + i * 600, .07f, i + 50), .5f, .11f).With(Gunfire.Clack(6100, .04f, i + 60), .25f, .18f).Normalized(.16f).Samples))];

    static SceneObject Case(string name, float radius, float length) => new(name)
    {
        new weaponShellSystem { randomRotationMultiplier = 1, groundLayer = GameLayers.Ground }, new AudioElementHolder(), new SoundSource { NearDistance = .6f, FarDistance = 9 },
        new SceneObject("Case") { new MeshRenderer { Mesh = new MeshBuilder().Cylinder(new(0, 0, -length / 2), new(0, 0, length / 2), radius, radius * .96f, 10).Build(name), Material = brass, CastsShadows = false } },
    };
}
