namespace Qorvel;

/// <summary>The ways in which a thing can be used.</summary>
public class multipleInteractionSystem : Behaviour
{
    public void activateInteraction(List<string> interactionNameList, SceneObject currentPlayer) { }
}
