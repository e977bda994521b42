/*
 * Builds a walled test house from box colliders under one object that carries the navigation
 * surface. Build lays the floor with its top at height 0, then the walls by grid line, the hall,
 * its stairs and the loft. Middle and Loft name places on those floors.
 */
namespace HollowHunt.Tests;

/// <summary>Nine rooms of 6 x 6 m with doors of 1 m, and beside them a hall whose stairs lead to a loft.</summary>
static class NineRooms
{
    const float Room = 6, Door = 1, Thickness = .2f, Hall = 6, Step = .2f;

    public const float Size = 3 * Room;

    public static readonly Vector3 Loft = new(Size + Hall / 2, 3, 14);

    /// <summary>In the middle of a room, counted from 0 along both walls.</summary>
    public static Vector3 Middle(int x, int z) => new((x + .5f) * Room, 0, (z + .5f) * Room);

    public static SceneObject Build()
    {
        SceneObject house = new("House") { new NavSurface() };
        house.Add(Block(new((Size + Hall) / 2, -.5f, Size / 2), new(Size + Hall, 1, Size)));
        for (int line = 0; line <= 3; line++)
            for (int room = 0; room < 3; room++)
                foreach (bool turned in new[] { false, true })
                {
                    // Doorways begin 1.2, 2.2 and 3.2 m into rooms 0, 1 and 2, which puts them at
                    // 1.2, 8.2 and 15.2 along a line.
                    float start = room * Room, door = start + 1.2f + room;
                    bool closed = line == 0 || line == 3 && !(turned && room == 0);
                    if (!closed) AddWall(line * Room, start, door, turned);
                    AddWall(line * Room, closed ? start : door + Door, start + Room, turned);
                }
        AddWall(0, Size, Size + Hall, turned: false);
        AddWall(Size, Size, Size + Hall, turned: false);
        AddWall(Size + Hall, 0, Size, turned: true);

        // The fifteenth step tops out at 3 m and ends at z = 9.2, level with the loft and where
        // its slab begins.
        for (int i = 1; i <= 15; i++) house.Add(Block(new(Size + 4, i * Step / 2, 3 + i * .4f), new(2, i * Step, .4f)));
        house.Add(Block(new(Size + Hall / 2, Loft.Y - .1f, (9.2f + Size) / 2), new(Hall - Thickness, .2f, Size - 9.2f)));
        return house;

        void AddWall(float line, float from, float to, bool turned) => house.Add(turned
            ? Block(new(line, 2.5f, (from + to) / 2), new(Thickness, 5, to - from))
            : Block(new((from + to) / 2, 2.5f, line), new(to - from, 5, Thickness)));
    }

    static SceneObject Block(Vector3 middle, Vector3 size) => new("Block") { Position = middle, Parts = [new BoxCollider { Size = size }] };
}
