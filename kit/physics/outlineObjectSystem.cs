namespace Qorvel;

/// <summary>Draws a line around its object while somebody could use or take it.</summary>
public class outlineObjectSystem : Behaviour
{
    public SceneObject getMeshParent() => SceneObject;
    public void setOutlineState(bool state, Shader shaderToApply, float shaderOutlineWidth, Color shaderOutlineColor, playerController newPlayerController) { }
    public void setTransparencyState(bool state, Shader shaderToApply, float alphaValue) { }
    public void disableOutlineAndRemoveUsers() { }
}
