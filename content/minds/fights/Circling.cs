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

    /// <summary>Metres from which one looks behind things, and as high as somebody who crouches there.</summary>
    static readonly Vector2 looksFrom = new(4.5f, 7.5f);
    const float High = 1.05f;

    /// <summary>The nearest place from which nothing hides another one.</summary>
    public static Vector3? View(findObjectivesSystem mind, Vector3 of)
    {
        Vector3? best = null;
        float least = float.PositiveInfinity;
        for (int i = 0; i < 32; i++)
        {
            var way = Quaternion.Euler(0, i * 22.5f, 0).Forward * (i < 16 ? looksFrom.X : looksFrom.Y);
            if (Ground(mind, of + way) is not { } spot) continue;

            float far = Vector3.Distance(spot, mind.AITransform.Position);
            if (far < least && IsOpen(spot, of + Vector3.Up * High)) (best, least) = (spot, far);
        }
        return best;
    }

    /// <summary>Past an edge there has to be room for more than a glance.</summary>
    /// <param name="from">Where somebody stands.</param>
    public static bool IsOpen(Vector3 from, Vector3 to)
    {
        const float Breadth = .3f;
        var eyes = from + Vector3.Up * High;
        return !Physics.SphereCast(eyes, Breadth, to - eyes, Vector3.Distance(eyes, to) - Breadth, GameLayers.Ground, triggers: false);
    }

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
