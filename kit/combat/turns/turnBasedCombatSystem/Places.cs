namespace Qorvel;

/// <summary>Where the fight stands, and where one comes to oneself after it.</summary>
public partial class turnBasedCombatSystem
{
    /// <summary>Metres above a place from which its ground is looked for, and how far down.</summary>
    const float Above = 3, Deepest = 200;
    /// <summary>Metres up or down that a fighter may stand from the middle of the fight, and what he needs before a wall.</summary>
    const float Uneven = 1.5f, Elbow = .6f;

    public int layerToAdjustToGround = 1 | 1 << 23;
    public List<turnBasedCombatTeamPositionsInfoData> turnBasedCombatTeamPositionsInfoDataList = [];
    public List<Transform> positionToRespawnList = [];

    public void adjustTurnBasedCombatPositionToPlayer()
    {
        foreach (var place in positionToRespawnList)
        {
            place.SetParent(null);
            place.Position = OnGround(place.Position, place.Up);
        }
        if (mainPlayer == null) return;

        Transform.Position = OnGround(mainPlayer.Transform.Position, mainPlayer.Transform.Up);
        if (playerCameraManager != null) Transform.Rotation = playerCameraManager.Transform.Rotation;
    }

    /// <returns>null when none fits.</returns>
    public turnBasedCombatTeamPositionsInfoData getTurnBasedCombatTeamPositionsInfoData(int teamSize, string positionsName, bool isPlayerTeam)
    {
        var all = turnBasedCombatTeamPositionsInfoDataList;
        if (!string.IsNullOrEmpty(positionsName) && all.Find(set => set.Name == positionsName) is { } named && Places(named) >= teamSize) return named;

        return all.FindLast(set => Places(set) == teamSize && set.usedForPlayerTeam == isPlayerTeam);

        static int Places(turnBasedCombatTeamPositionsInfoData set) => set.turnBasedCombatCharacterPositionsInfoList.Count;
    }

    public List<Transform> getPositionToRespawnList() => positionToRespawnList;
    public Vector3 getClosestRespawnPosition(Vector3 position) =>
        positionToRespawnList.MinBy(place => Vector3.DistanceSquared(place.Position, position))?.Position ?? default;

    /// <summary>Metres that two fighters have between them at the least, and by which a place may be missed.</summary>
    const float Apart = .9f, Missed = .3f;

    /// <summary>The nearest place to the one he is meant for that nobody has yet, on his side of the fight.</summary>
    internal Vector3 FreePlace(Vector3 wanted, IEnumerable<Vector3> taken)
    {
        var first = PlaceToStand(wanted);
        if (Fits(first, wanted)) return first;

        // narrow places are long: there he stands behind the others
        var best = (Place: first, Far: float.PositiveInfinity);
        for (int row = -1; row <= 5; row++)
            for (int column = -3; column <= 3; column++)
            {
                Vector3 meant = new(column * Apart, wanted.Y, wanted.Z + (wanted.Z < 0 ? -row : row) * Apart);
                float far = Vector3.Distance(meant, wanted);
                if (far < best.Far && PlaceToStand(meant) is var place && Fits(place, meant)) best = (place, far);
            }
        return best.Place;

        bool Fits(Vector3 place, Vector3 meant) =>
            Vector3.Distance(place.WithY(0), meant.WithY(0)) < Missed && taken.All(other => Vector3.Distance(other, place) > Apart * .9f);
    }

    /// <summary>Where somebody can stand who is meant to stand here: before a wall, and not beyond the edge of a roof.</summary>
    internal Vector3 PlaceToStand(Vector3 local)
    {
        Vector3 middle = Transform.Position + Vector3.Up, wanted = Transform.ToWorldPoint(local);
        var way = (wanted - Transform.Position).WithY(0);
        float far = way.Length();
        if (far < .01f) return local;

        var ahead = way / far;
        if (Physics.Ray(middle, ahead, out var wall, far + Elbow, layerToAdjustToGround, triggers: false)) far = MathF.Max(wall.Distance - Elbow, 0);
        for (; far > 0; far -= Elbow)
            if (Physics.Ray(middle + ahead * far + Vector3.Up * (Uneven - 1), Vector3.Down, out var ground, Uneven * 2, layerToAdjustToGround, triggers: false))
                return Transform.ToLocalPoint(ground.Point);
        return default;
    }

    Vector3 OnGround(Vector3 position, Vector3 up)
    {
        // not from above the ceiling
        float high = Physics.Ray(position + up, up, out var ceiling, Above - 1, layerToAdjustToGround, triggers: false) ? 1 + ceiling.Distance * .9f : Above;
        var from = position + up * high;
        return Physics.Ray(from, Vector3.Down, out var ground, Deepest, layerToAdjustToGround, triggers: false) ? ground.Point : from;
    }
}
