/*
 * Draws the agent's path as a line coloured by the path's status; GoTo refreshes it through
 * ShowPath, and Arrive and pauseAI take it away through HidePath.
 */
namespace Qorvel;

/// <summary>Shows the path, for whoever places characters in a scene.</summary>
public partial class AINavMesh
{
    public bool showPathRenderer;

    LineRenderer lineRenderer;

    void ShowPath()
    {
        if (!showPathRenderer) return;

        // A renderer that the character already has is used before one is added.
        lineRenderer ??= AITransform.Get<LineRenderer>() ?? AITransform.SceneObject.Add<LineRenderer>();
        lineRenderer.StartWidth = lineRenderer.EndWidth = .5f;
        lineRenderer.StartColor = lineRenderer.EndColor = agent.Path.Status switch
        {
            NavStatus.Complete => Color.White,
            NavStatus.Partial => new(1, .92156863f, .015686275f),
            _ => new(1, 0, 0),
        };
        lineRenderer.Points = [.. agent.Path.Corners];
        // Hidden while the character waits, as desiredVelocity is zero then.
        lineRenderer.Enabled = desiredVelocity != default;
    }

    /// <summary>He goes nowhere.</summary>
    void HidePath() => lineRenderer?.Enabled = false;
}
