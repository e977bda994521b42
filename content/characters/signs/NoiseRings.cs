namespace HollowHunt;

/// <summary>Rings on the ground that run as far as somebody is heard.</summary>
public class NoiseRings : Behaviour
{
    /// <summary>Seconds for which each runs.</summary>
    const float Runs = .7f;

    /// <summary>For steps: the speed at which a ring has come so many metres when it is gone.</summary>
    public static float SpeedTo(float metres) => metres * MathF.Sqrt(3) / Runs;

    public LineRenderer line;

    float since;
    bool lies;

    /// <summary>What shows them, as long as somebody wants it to.</summary>
    public static noiseMeshSystem Make()
    {
        const int corners = 40;
        LineRenderer line = new()
        {
            InWorld = false, Closed = true, StartWidth = .06f, EndWidth = .06f, Material = new(Shader.Glowing),
            Points = [.. Enumerable.Range(0, corners).Select(i => new Vector3(MathF.Sin(i * MathF.Tau / corners), 0, MathF.Cos(i * MathF.Tau / corners)))],
        };
        return new() { noiseMeshesEnabled = false, noiseMeshPrefab = new("Noise ring") { Scale = new(.2f), Parts = [line, new NoiseRings { line = line }] } };
    }

    protected override void OnEnable() => (since, lies) = (Time.Now, false);

    protected override void OnAfterFrame()
    {
        if (!lies && Physics.Ray(Transform.Position, Vector3.Down, out var ground, 2.5f, GameLayers.Ground, triggers: false))
            Transform.Position = ground.Point + Vector3.Up * .06f;
        lies = true;
        line.StartColor = line.EndColor = new(.8f, .9f, 1, Math.Clamp(1 - (Time.Now - since) / Runs, 0, 1) * .5f);
    }
}
