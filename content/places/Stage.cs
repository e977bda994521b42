/*
 * Makes the objects of a small scene and hands them to the caller, since nothing here puts them
 * into a scene. Day yields the surroundings and makes its floor through Part, while the camera
 * comes separately from Eyes. EachFrame is a component that drives such a scene by calling a given
 * action.
 */
namespace HollowHunt;

/// <summary>What small scenes have in common: daylight, a floor and plain parts.</summary>
static class Stage
{
    /// <summary>
    /// One metre in size, so that an object's Scale is its size in metres; the meshes are shared,
    /// so a change to one shows wherever it is used.
    /// </summary>
    public static readonly Mesh Block = new MeshBuilder().Box(Vector3.Zero, Vector3.One).Build("Block"),
        Ball = new MeshBuilder().Ball(Vector3.Zero, Vector3.One).Build("Ball");

    public static readonly Material Floor = new() { Surface = SurfaceKind.Concrete, Color = new(.55f, .55f, .53f) };

    /// <summary>
    /// Runs lazily: each enumeration makes new objects, so go through it once per scene. A size of
    /// zero or less leaves out the floor.
    /// </summary>
    public static IEnumerable<SceneObject> Day(float size = 40, Sound bed = null)
    {
        yield return new("Air")
        {
            new Atmosphere
            {
                SkyTop = new(.3f, .42f, .6f), SkyHorizon = new(.7f, .74f, .76f), Clouds = .5f, FogColor = new(.55f, .6f, .64f), FogDensity = .006f,
                AmbientAbove = new(.42f, .47f, .54f), AmbientAround = new(.34f, .36f, .38f), AmbientBelow = new(.2f, .19f, .18f),
            },
        };
        yield return new("Sun")
        {
            Angles = new(42, -55, 0), Parts = [new Light { Kind = LightKind.Directional, Color = new(1, .93f, .82f), Intensity = .85f, CastsShadows = true }]
        };
        yield return new("Sounds")
        {
            new SoundSource { Sound = bed ?? Beds.Breeze, Loop = true, PlayOnStart = true, Spatial = 0, Group = SoundGroup.Ambience }
        };
        // One metre thick with its middle at -0.5, so its top lies at height 0.
        if (size > 0) yield return Part("Floor", Floor, new(0, -.5f, 0), new(size, 1, size));
    }

    public static SceneObject Part(string name, Material material, Vector3 middle, Vector3 size, Vector3 angles = default) =>
        new(name) { Position = middle, Scale = size, Angles = angles, Parts = [new MeshRenderer { Mesh = Block, Material = material }, new BoxCollider()] };

    public static SceneObject Eyes(Vector3 from, Vector3 angles, float view = 50, params Component[] beside) =>
        new("Eyes") { Position = from, Angles = angles, Tag = "MainCamera", Parts = [new Camera { FieldOfView = view }, new SoundListener(), .. beside] };
}

/// <summary>Does something in every frame of a small scene.</summary>
sealed class EachFrame(Action<SceneObject, float> deed) : Behaviour
{
    float since;

    /// <summary>
    /// The time is added before the call, so the first call already gets the length of its frame,
    /// not 0.
    /// </summary>
    protected override void OnFrame() => deed(SceneObject, since += Time.FrameTime);
}
