/*
 * Builds new scene objects from existing ones, always working on a clone so that the given object
 * stays unchanged. One path turns a character into a switched-off ragdoll that can be sliced:
 * clone, make limp, find the body parts, then connect surface and slice system. The other replaces
 * the skinned renderer of a clone with a plain one that shows the same mesh. MakeLimp serves the
 * first path alone.
 */
namespace Qorvel;

/// <summary>Makes templates of models.</summary>
public static partial class Qorvel_Utils
{
    /// <summary>A limp copy of a character that can be cut to pieces, ready to be cloned.</summary>
    public static SceneObject createSliceRagdollPrefab(SceneObject characterMeshPrefab, Material newSliceMaterial, bool setTagOnSkeletonRigidbodiesValue,
        string tagOnSkeletonRigidbodiesValue)
    {
        var made = characterMeshPrefab.Clone(Vector3.Zero, Quaternion.Identity);
        made.Name = characterMeshPrefab.Name + " Ragdoll (With Slice System)";
        // A copy that already has its surface keeps its setup: the given material and tag are not
        // applied to it, but it is still renamed, switched off and returned.
        if (made.Get<surfaceToSlice>() is not null) Log.Info("Ragdoll was already configured for this prefab");
        else
        {
            // Comes before the search for body parts, so that what the ragdoll builder adds is
            // there when the parts are gathered and switched on.
            if (made.Get<genericRagdollBuilder>() is null) MakeLimp(made);
            var surface = made.Add<surfaceToSlice>();
            var slices = made.Get<simpleSliceSystem>() ?? made.Add<simpleSliceSystem>();
            slices.searchBodyParts();
            foreach (var part in slices.severables)
            {
                // Entries may be null, and a part may lack either component. Colliders are
                // switched on and bodies made non-kinematic, so that physics moves the parts.
                if (part?.Get<Collider>() is { } flesh) flesh.Enabled = true;
                if (part?.Get<Body>() is { } body) body.IsKinematic = false;
            }
            slices.mainSurfaceToSlice = surface;
            // The copy serves both as the object to slice and as its own alternate, so no second
            // prefab is needed.
            slices.objectToSlice = slices.alternatePrefab = made;
            slices.infillMaterial = newSliceMaterial;
            surface.setMainSimpleSliceSystem(made);
            surface.objectIsCharacter = true;
            if (setTagOnSkeletonRigidbodiesValue) slices.setTagOnBodyParts(tagOnSkeletonRigidbodiesValue);
            Log.Info("Ragdoll prefab created ");
        }
        made.Active = false;
        return made;
    }

    static void MakeLimp(SceneObject model)
    {
        // The builder is needed just once: it is added to the model, run, and removed at once so
        // that the template doesn't carry it.
        ragdollBuilder builder = new() { animator = model.Get<Animator>(), totalMass = 70 };
        model.Add(builder);
        builder.createRagdoll();
        builder.DestroyNow();
    }

    /// <summary>Puts a copy of a body's skin into the scene as a plain thing, which no bones move.</summary>
    public static void createPieceMeshesObjectsFromSetByName(SceneObject objectToCreate, string objectName)
    {
        if (objectToCreate == null) return;

        Log.Info(objectToCreate.Name);
        var made = objectToCreate.Clone(objectToCreate.Transform.Position, objectToCreate.Transform.Rotation);
        made.Name = objectName;
        made.Active = true;
        // Without a skin there is nothing to convert, and the renamed, active clone stays in the
        // scene as it is.
        if (made.Get<SkinnedMeshRenderer>() is not { } skin) return;

        foreach (var material in skin.Materials) Log.Info(material?.Name);
        // Each material is copied, so a later change to the piece doesn't show on the body. Null
        // entries are left out, since there is nothing to copy from them.
        made.Add(new MeshRenderer
        {
            Mesh = skin.Mesh, Materials = [.. skin.Materials.Where(material => material != null).Select(material => new Material(material))]
        });
        // Goes last, because mesh and materials are read from it. If it stayed, both renderers
        // would draw the same mesh.
        skin.DestroyNow();
    }
}
