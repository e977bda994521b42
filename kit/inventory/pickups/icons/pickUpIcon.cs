namespace Qorvel;

/// <summary>On the template of an icon: which picture shows what lies there.</summary>
public class pickUpIcon : Behaviour
{
    public pickUpIconInfo pickUpElementInfo = new();
}

/// <summary>An icon, and what it floats over.</summary>
public class pickUpIconInfo
{
    public Image pickupIconImage;

    [RunTime] public int ID;
    [RunTime] public SceneObject target;
    [RunTime] public SceneObject iconPrefab;
    [RunTime] public Texture iconTexture;
    [RunTime] public bool paused;
    [RunTime] public SceneObject iconObject;
    [RunTime] public bool iconActive;
}
