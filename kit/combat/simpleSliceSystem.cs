/*
 * Answers whether a body may be cut, puts particles at the place of the cut, and keeps the list of
 * the body's parts. activateSlice moves no part itself; the caller goes by its answer.
 * searchBodyParts fills the list that setTagOnBodyParts walks, so the parts must be found or set
 * before they are tagged.
 */
namespace Qorvel;

/// <summary>Shows where a body is cut.</summary>
public class simpleSliceSystem : Behaviour
{
    public bool sliceEnabled = true;
    public SceneObject objectToSlice;
    /// <summary>Says what flies off.</summary>
    public surfaceToSlice mainSurfaceToSlice;
    /// <summary>The parts of the body.</summary>
    public Transform[] severables = [];
    public SceneObject alternatePrefab;
    /// <summary>What the inside looks like.</summary>
    public Material infillMaterial;
    public bool showDebugPrint;

    public void setSliceEnabledState(bool state) => sliceEnabled = state;

    /// <returns>False for a body that can't be cut.</returns>
    public bool activateSlice(Vector3 slicePosition, Vector3 normal)
    {
        if (!sliceEnabled) return false;

        // The particles are optional: without them the cut still counts, and the answer is the
        // same.
        if (mainSurfaceToSlice is { useParticlesOnSlice: true, particlesOnSlicePrefab: { } particles } && particles != null)
            Qorvel_PoolingSystem.Spawn(particles, slicePosition, Quaternion.Look(normal));
        Log.If(showDebugPrint, $"Activate Slice on Character {objectToSlice?.Name}");
        return true;
    }

    public void searchBodyParts()
    {
        if (objectToSlice == null) objectToSlice = SceneObject;
        // Takes only parts with a solid collider, inactive ones too, and replaces the whole list,
        // so parts set by hand are lost.
        severables = [.. objectToSlice.GetAllBelow<Body>(inactiveToo: true).Where(part => part.Get<Collider>() is { IsTrigger: false })
            .Select(part => part.Transform)];
    }

    public void setTagOnBodyParts(string newTag)
    {
        foreach (var part in severables)
            if (part != null) part.SceneObject.Tag = newTag;
    }
}
