namespace Qorvel;

/// <summary>Has a thing look as if it were made of something else, and as before again.</summary>
public class replaceMaterialSystem : Behaviour
{
    public bool replaceMaterialsEnabled = true;
    public SceneObject objectToUse;
    public Material materialToReplace;

    readonly List<(Renderer Renderer, Material[] Own)> known = [];

    public void setMaterialState(bool state)
    {
        if (!replaceMaterialsEnabled || objectToUse == null) return;

        if (known.Count == 0)
            foreach (var part in objectToUse.GetAllBelow<Renderer>())
                if (part is not Particles) known.Add((part, [.. part.Materials]));
        foreach (var (part, own) in known)
            if (part != null) part.Materials = state ? [.. own.Select(_ => materialToReplace)] : [.. own];
    }
}
