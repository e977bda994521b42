namespace Qorvel;

/// <summary>What stands between players and their cameras becomes see-through, for as long as somebody looks through it.</summary>
/// <remarks>Players share it: a wall comes back when the last one's view is clear.</remarks>
public class setTransparentSurfacesSystem : basicSingleManager<setTransparentSurfacesSystem>, INamedManager
{
    public bool checkSurfaceEnabled = true;
    /// <summary>For whoever brings none along.</summary>
    public Shader transparentShader;
    /// <summary>How much opacity comes or goes in a second.</summary>
    public float alphaBlendSpeed = 5;
    public float alphaTransparency = .2f;
    /// <summary>By its colour; else by the property.</summary>
    public bool useAlphaColor = true;
    public string transparentAmountName = "_TransparentAmount";

    [RunTime] public List<surfaceInfo> surfaceInfoList = [];

    public static string getMainManagerName() => "Set Transparent Surfaces Manager";

    public bool listContainsSurface(SceneObject surface) => checkSurfaceEnabled && Find(surface) is not null;

    /// <param name="customShader">Null for the usual one.</param>
    public void addNewSurface(SceneObject surface, Shader customShader)
    {
        if (!checkSurfaceEnabled || surface == null) return;

        surfaceInfo made = new() { surfaceGameObject = surface, customShader = customShader ?? transparentShader ?? Shader.LitTransparent };
        foreach (var renderer in surface.GetAllBelow<Renderer>())
            foreach (var material in renderer.OwnMaterials)
                if (material != null) made.materialInfoList.Add(new(material, material.Shader, material.Color.A));
        surfaceInfoList.Add(made);
        setSurfaceTransparent(made);
    }

    public void checkSurfaceToSetTransparentAgain(SceneObject surface)
    {
        if (Find(surface) is { changingToOriginalActive: true, changingToOriginalTemporaly: false } found) setSurfaceTransparent(found);
    }

    public void addPlayerIDToSurface(int playerID, SceneObject surface)
    {
        if (checkSurfaceEnabled && Find(surface) is { } found && !found.playerIDs.Contains(playerID)) found.playerIDs.Add(playerID);
    }

    public void removePlayerIDToSurface(int playerID, int surfaceIndex)
    {
        At(surfaceIndex)?.playerIDs.Remove(playerID);
    }

    public void setSurfaceTransparent(surfaceInfo surface)
    {
        if (!checkSurfaceEnabled) return;

        (surface.changingToOriginalActive, surface.changingToOriginalTemporaly) = (false, false);
        foreach (var (material, _, _) in surface.materialInfoList) material.Shader = surface.customShader;
        Show(surface);
    }

    /// <param name="removeSurface">Else it is remembered, and becomes see-through again later.</param>
    public void setSurfaceToRegular(int surfaceIndex, bool removeSurface)
    {
        if (At(surfaceIndex) is { } surface) (surface.changingToOriginalActive, surface.changingToOriginalTemporaly) = (true, !removeSurface);
    }

    /// <summary>Shows a player's surfaces as they are while he uses something.</summary>
    public void changeSurfacesToTransparentOrRegularTemporaly(int playerID, int surfaceIndex, bool state)
    {
        if (At(surfaceIndex) is not { } surface || !surface.playerIDs.Contains(playerID)) return;

        if (state) setSurfaceTransparent(surface);
        else setSurfaceToRegular(surfaceIndex, false);
    }

    /// <summary>Whatever nobody looks through comes back.</summary>
    public void checkSurfacesToRemove()
    {
        for (int i = 0; i < surfaceInfoList.Count; i++)
            if (surfaceInfoList[i].playerIDs.Count == 0) setSurfaceToRegular(i, true);
    }

    protected override void OnFrame()
    {
        for (int i = surfaceInfoList.Count - 1; i >= 0; i--)
        {
            var surface = surfaceInfoList[i];
            float goal = surface.changingToOriginalActive ? 1 : alphaTransparency;
            if (surface.left != goal)
            {
                surface.left = Maths.MoveTowards(surface.left, goal, alphaBlendSpeed * Time.FrameTime);
                Show(surface);
            }
            if (surface.surfaceGameObject == null || surface is { changingToOriginalActive: true, changingToOriginalTemporaly: false, left: 1 })
                surfaceInfoList.RemoveAt(i);
        }
    }

    void Show(surfaceInfo surface)
    {
        bool whole = surface is { changingToOriginalActive: true, left: 1 };
        foreach (var (material, shader, opacity) in surface.materialInfoList)
        {
            if (whole) material.Shader = shader;
            if (useAlphaColor) material.Color = material.Color.WithAlpha(opacity * surface.left);
            else material.SetFloat(transparentAmountName, surface.left);
        }
    }

    surfaceInfo At(int index) => checkSurfaceEnabled && index >= 0 && index < surfaceInfoList.Count ? surfaceInfoList[index] : null;
    surfaceInfo Find(SceneObject surface) => surfaceInfoList.Find(known => known.surfaceGameObject == surface);

    public class surfaceInfo
    {
        public SceneObject surfaceGameObject;
        public Shader customShader;
        public List<materialInfo> materialInfoList = [];
        /// <summary>Who looks through it.</summary>
        public List<int> playerIDs = [];
        public bool changingToOriginalActive;
        /// <summary>Only while a player uses something.</summary>
        public bool changingToOriginalTemporaly;
        /// <summary>Share of its opacity.</summary>
        internal float left = 1;
    }

    /// <summary>A material, and what it looks like by itself.</summary>
    public sealed record materialInfo(Material surfaceMaterial, Shader originalShader, float originalAlphaColor);
}
