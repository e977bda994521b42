namespace Qorvel;

/// <summary>Where the AI characters of a scene can hide.</summary>
public class AIHidePositionsManager : Behaviour
{
    public List<Transform> hidePositionList = [];
}
