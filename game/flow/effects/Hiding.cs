/// <summary>A mesh that only helps whoever builds the scene.</summary>
public class HideMeshOnStart : Behaviour
{
    protected override void OnStart()
    {
        if (Get<MeshRenderer>() is { } renderer) renderer.Enabled = false;
    }
}

/// <summary>An object that players never see.</summary>
public class HideOnFinalBuild : Behaviour
{
    protected override void OnEnable() => SceneObject.Active = false;
}
