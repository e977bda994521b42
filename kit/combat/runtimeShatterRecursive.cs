/*
 * Detaches the listed pieces from their parents, on demand or at the start, so that they no longer
 * move with the thing they made up.
 */
namespace Qorvel;

/// <summary>Lets the pieces go that a brittle thing is made of.</summary>
public class runtimeShatterRecursive : Behaviour
{
    public bool shatterEnabled = true;
    public bool activateShatterAtStart;
    public List<SceneObject> objectsToShatter = [];

    protected override void OnStart()
    {
        if (activateShatterAtStart) activateShatterOnObject();
    }

    public void activateShatterOnObject()
    {
        if (!shatterEnabled) return;

        // Pieces that are already free are passed over, as are empty entries.
        foreach (var piece in objectsToShatter)
            if (piece != null && piece.Transform.Parent != null) piece.Transform.SetParent(null);
    }
}
