namespace Qorvel;

/// <summary>Something that shows on the players' maps, as whoever wants it there describes it.</summary>
/// <param name="Type">One of the kinds of icons that the map knows.</param>
public sealed record mapMark(SceneObject Object, string Type)
{
    public int ID { get; init; } = -1;
    /// <summary>The player whose map shows it; null for all of them.</summary>
    public SceneObject OnlyFor { get; init; }
    public int BuildingIndex { get; init; }
    public bool VisibleInAllBuildings { get; init; }
    public bool VisibleInAllFloors { get; init; }
    /// <summary>The floor is the one nearest to its height, and not its own <see cref="mapObjectInformation.floorIndex"/>.</summary>
    public bool CalculateFloor { get; init; }
    /// <summary>Hidden as long as that part of the map is; -1 for none.</summary>
    public int MapPartIndex { get; init; } = -1;
    public Vector3 Offset { get; init; }
    public float ExtraSize { get; init; }
    public bool FollowsCamera { get; init; }
    public bool FollowsObject { get; init; }
    /// <summary>On the compass, in place of its kind's; null for that one.</summary>
    public SceneObject CompassIcon { get; init; }
    public float CompassHeight { get; init; }
}
