/*
 * Draws noises as pooled meshes that grow from the prefab's scale to the size asked for and then
 * go back to the pool. addNoiseMesh puts each in the shown list, and OnFrame grows and retires
 * them.
 */
namespace Qorvel;

/// <summary>Shows how far a noise is heard: something that grows until it is that large.</summary>
public class noiseMeshSystem : basicSingleManager<noiseMeshSystem>, INamedManager
{
    public bool noiseMeshesEnabled = true;
    public SceneObject noiseMeshPrefab;

    readonly List<Growing> shown = [];

    public static string getMainManagerName() => "Noise Mesh Manager";

    public void addNoiseMesh(float scaleMultiplier, Vector3 noisePosition, float noiseExpandSpeed)
    {
        if (!noiseMeshesEnabled || noiseMeshPrefab == null) return;

        var mesh = Qorvel_PoolingSystem.Spawn(noiseMeshPrefab, noisePosition, Quaternion.Identity).Transform;
        mesh.SetParent(Transform);
        // A mesh from the pool may still have the size it had reached before.
        mesh.LocalScale = noiseMeshPrefab.Transform.LocalScale;
        shown.Add(new(mesh, new(scaleMultiplier), noiseExpandSpeed));
    }

    protected override void OnFrame()
    {
        for (int i = shown.Count - 1; i >= 0; i--)
        {
            var (mesh, size, speed) = shown[i];
            // MoveTowards stops exactly at the size, so the next frame ends it. Speed is measured
            // along the diagonal: from (1,1,1) to (10,10,10) is about 15.6, some 3.1 seconds at
            // speed 5.
            if (mesh != null && mesh.LocalScale.LengthSquared() < size.LengthSquared())
            {
                mesh.LocalScale = Vector3.MoveTowards(mesh.LocalScale, size, speed * Time.FrameTime);
                continue;
            }
            if (mesh != null) Qorvel_PoolingSystem.Despawn(mesh.SceneObject);
            shown.RemoveAt(i);
        }
    }

    readonly record struct Growing(Transform Mesh, Vector3 Size, float Speed);
}
