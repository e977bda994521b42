namespace Qorvel;

/// <summary>Sends a follower to the nearest place to hide.</summary>
public class customOrderBehaviorToHide : customOrderBehavior
{
    /// <summary>The scene's own, unless it is set.</summary>
    public AIHidePositionsManager mainAIHidePositionsManager;

    public override Transform getCustomTarget(Transform character, Transform orderOwner)
    {
        if (mainAIHidePositionsManager == null) mainAIHidePositionsManager = Scenes.Find<AIHidePositionsManager>();
        if (character == null || mainAIHidePositionsManager == null) return null;

        return mainAIHidePositionsManager.hidePositionList.Where(place => place != null)
            .MinBy(place => Vector3.DistanceSquared(place.Position, character.Position));
    }
}
