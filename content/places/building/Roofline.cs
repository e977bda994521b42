namespace HollowHunt;

public enum RoofForm { Slope, Gable, Vault }

/// <summary>How a ceiling goes on above the walls, from one side of all that hangs together to the other.</summary>
/// <param name="Rise">Metres by which its highest part lies above the walls.</param>
/// <param name="Bays">How often it does so; slopes one after the other make the teeth of a saw.</param>
public sealed record Roofline(RoofForm Form, float Rise, int Bays = 1)
{
    /// <summary>Where a slope rises to, and what a ridge lies across: 0 for the north, 1 for the east. Without it, across the shorter side.</summary>
    public int? Towards { get; init; }

    /// <summary>What lies on it, if it is seen from outside, and how far that stands out.</summary>
    public Material Cover { get; init; }
    public float Eaves { get; init; } = .5f;

    /// <summary>What carries it, to be seen from below.</summary>
    public Material Rafters { get; init; }

    /// <summary>What its upright parts are made of: the windows of a saw.</summary>
    public Material Panes { get; init; }

    /// <summary>Shares of the width and of the rise, from one side to the other.</summary>
    internal List<Vector2> Profile()
    {
        const int arch = 7;
        List<Vector2> points = [];
        for (int bay = 0; bay < Bays; bay++)
        {
            Vector2[] one = Form switch
            {
                RoofForm.Slope => [new(0, 0), new(1, 1)],
                RoofForm.Gable => [new(0, 0), new(.5f, 1), new(1, 0)],
                _ => [.. Enumerable.Range(0, arch + 1).Select(i => new Vector2(.5f - MathF.Cos(i * MathF.PI / arch) / 2, MathF.Sin(i * MathF.PI / arch)))],
            };
            foreach (var point in one)
            {
                Vector2 next = new((bay + point.X) / Bays, point.Y);
                if (points.Count == 0 || points[^1] != next) points.Add(next);
            }
        }
        return points;
    }
}
