namespace HollowHunt;

/// <summary>Where somebody of the AI can go round his prey: to another side than his friends.</summary>
static class Circling
{
    /// <param name="degrees">By which he goes round it.</param>
    /// <param name="away">Metres from it; by default as far as he is.</param>
    /// <returns>null where there is no ground to stand on.</returns>
    public static Vector3? Place(findObjectivesSystem mind, float degrees, float? away = null)
    {
        var prey = mind.targetToAttack.Transform.Position;
        var offset = (mind.AITransform.Position - prey).WithY(0);
        if (away is { } metres) offset = offset.Normalized * metres;
        return Ground(mind, prey + Quaternion.Euler(0, degrees * SideAwayFromFriends(mind, prey, offset), 0) * offset);
    }

    public static Vector3? Ground(findObjectivesSystem mind, Vector3 near) => mind.AINavMeshManager.agent is { Map: { } map } agent
        && map.Sample(near, 1.2f, agent.AreaMask, out var spot) ? spot.Position : null;

    /// <summary>1 or -1.</summary>
    static int SideAwayFromFriends(findObjectivesSystem mind, Vector3 prey, Vector3 offset)
    {
        float sum = 0;
        var own = mind.factionManager;
        if (own is { factionManager: { } all })
            foreach (var friend in all.characterFactionManagerList)
                if (friend != null && friend != own && friend.factionName == own.factionName && !applyDamage.checkIfDead(friend.SceneObject))
                    sum += MathF.Sign(Vector3.SignedAngle(offset, (friend.Transform.Position - prey).WithY(0), Vector3.Up));
        return sum > 0 || sum == 0 && Chance.Share < .5f ? -1 : 1;
    }
}
