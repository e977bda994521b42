namespace Qorvel;

/// <summary>Hides a character's own body for as long as he has another shape, with all that hangs on it or comes to hang on it meanwhile.</summary>
/// <remarks>Whatever shows or hides a part of him by itself may go on doing so: it counts once he is himself again.</remarks>
public class Veil : Behaviour
{
    readonly List<object> by = [];
    readonly List<Renderer> hidden = [];
    Transform trunk, skin;

    /// <summary>Call it before he takes on the other shape, and once he has his own again.</summary>
    public static void Set(playerController who, object by, bool hides)
    {
        var veil = who.Get<Veil>();
        if (veil == null)
        {
            if (!hides) return;

            veil = new() { trunk = who.animator?.GetBone(Bone.Hips), skin = who.characterMeshGameObject?.Transform };
            who.SceneObject.Add(veil);
        }
        veil.by.Remove(by);
        if (hides) veil.by.Add(by);
        veil.Spread();
    }

    protected override void OnAfterFrame()
    {
        if (by.Count > 0) Spread();
    }

    void Spread()
    {
        bool hides = by.Count > 0;
        foreach (var part in hidden)
            if (part != null && !(hides && (part.Transform.IsBelow(trunk) || part.Transform.IsBelow(skin)))) part.Unseen = false;
        hidden.Clear();
        if (!hides) return;

        trunk?.SceneObject.GetAllBelow(hidden, inactiveToo: true);
        skin?.SceneObject.GetAllBelow(hidden, inactiveToo: true);
        foreach (var part in hidden) part.Unseen = true;
    }
}
