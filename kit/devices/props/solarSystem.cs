namespace Qorvel;

/// <summary>Things with the tag "moving" go round a sun.</summary>
public class solarSystem : Behaviour
{
    /// <summary>Metres from the sun at which a planet has the whole speed.</summary>
    const float Usual = 20;

    public SceneObject sun;
    /// <summary>Degrees a second.</summary>
    public float speed;
    /// <summary>The farther, the slower.</summary>
    public bool useDistance;

    readonly List<Transform> planets = [];

    protected override void OnStart()
    {
        foreach (var part in SceneObject.GetAllBelow<Transform>())
            if (part.SceneObject.Tag == "moving") planets.Add(part);
    }

    protected override void OnFrame()
    {
        if (sun is null) return;

        var middle = sun.Transform.Position;
        foreach (var planet in planets)
        {
            float far = Vector3.Distance(middle, planet.Position);
            var turn = Quaternion.About(planet.Up, (useDistance && far > 0 ? speed * Usual / far : speed) * Time.FrameTime);
            planet.SetPose(middle + Vector3.Transform(planet.Position - middle, turn), turn * planet.Rotation);
        }
    }
}
