namespace Qorvel;

/// <summary>Lets a character, a vehicle or a thing fade into nothing.</summary>
public class dissolveObject : Behaviour
{
    public bool dissolveObjectEnabled = true;
    /// <summary>Seconds until it begins, and until nothing is left.</summary>
    public float dissolveDelay, timeToDestroyObject = 0.9f;
    public float dissolveSpeed = 0.2f;

    public Shader shaderToApply;
    public Texture dissolveTexture;
    public Color dissolveColor;
    public float dissolveColorAlpha;
    public string dissolveShaderFieldName = "_Amount", dissolveShaderTextureFieldName = "_DissolveTexture";
    public string dissolveShaderColorFieldName = "_DissolveColor", dissolveShaderAlphaColorFieldName = "_DissolveColorAlpha";

    /// <summary>These dissolve instead of what is hit.</summary>
    public bool useGameObjectList;
    public List<SceneObject> gameObjectList = [];

    [RunTime] public float currentFadeValue;

    public void activateDissolve(SceneObject newObject) { }
    public void cancelDissolve() { }
    public void setDissolveObjectEnabledState(bool state) => dissolveObjectEnabled = state;
}
