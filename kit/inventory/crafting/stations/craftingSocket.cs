/*
 * Remembers the machine at the far end of a link and draws the link as a line of two points. The
 * machine and the line's target are set by separate calls, and removeCraftingStationSystem forgets
 * both and hides the line.
 */
namespace Qorvel;

/// <summary>Where a line from one machine to another begins or ends.</summary>
public class craftingSocket : Behaviour
{
    public bool isInputSocket;
    public LineRenderer mainLineRenderer;

    /// <summary>Which machine is at the other end.</summary>
    [RunTime] public craftingStationSystem currentCraftingStationSystemAssigned;
    [RunTime] public Transform currentTargetTransform;

    public bool socketAssigned => currentCraftingStationSystemAssigned != null;

    public void assignCraftingStationSystem(craftingStationSystem newCraftingStationSystem) => currentCraftingStationSystemAssigned = newCraftingStationSystem;

    public void removeCraftingStationSystem()
    {
        (currentCraftingStationSystemAssigned, currentTargetTransform) = (null, null);
        enableOrDisableLineRenderer(false);
    }

    public void enableOrDisableLineRenderer(bool state) => mainLineRenderer?.Enabled = state;

    public void enableLineRendererIfSocketAssigned()
    {
        if (!socketAssigned) return;

        enableOrDisableLineRenderer(true);
        updateLinerenderPositions();
    }

    /// <summary>
    /// The target's position is read when this runs, so a moved machine needs another call. Without
    /// a target the line keeps its old points.
    /// </summary>
    public void updateLinerenderPositions()
    {
        if (currentTargetTransform != null) setLineRendererTargetPosition(currentTargetTransform.Position);
    }

    public void setLineRendererTargetPosition(Transform newTarget)
    {
        currentTargetTransform = newTarget;
        updateLinerenderPositions();
    }

    /// <summary>
    /// Draws to a fixed point without remembering it; a later update goes back to the remembered
    /// Transform.
    /// </summary>
    public void setLineRendererTargetPosition(Vector3 newTarget)
    {
        if (mainLineRenderer is not { } line) return;

        // A line in world space runs from the socket's position to the target. A local one starts
        // at its own origin, so the target has to be converted.
        if (line.Points.Length != 2) line.Points = new Vector3[2];
        (line.Points[0], line.Points[1]) = line.InWorld ? (Transform.Position, newTarget) : (default, line.Transform.ToLocalPoint(newTarget));
    }
}
