/*
 * Sets opponents around a player who has close combat and the moves for two. Four creatures stand
 * in a row at z 5, and behind the player one survivor each stands before a wall, on a tilted slab
 * and on steps. Facing places and turns them, and Slab makes the stone that they stand on or
 * against.
 */
namespace HollowHunt;

/// <summary>Opponents of all sizes, one before a wall, one on a slope and one on stairs. To see whether two still meet.</summary>
public static class TogetherAnywhere
{
    public static readonly SceneRecipe Recipe = new("Two together anywhere", Build);

    static readonly Material stone = new() { Color = new(.5f, .48f, .45f), Surface = SurfaceKind.Concrete };

    static IEnumerable<SceneObject> Build()
    {
        var abilities = Capability.With(new CloseCombat(), new TwoTogether());
        foreach (var part in Stage.Day()) yield return part;
        yield return PlayerTemplate.Make(fromBehind: true, capabilities: abilities);
        yield return new("Factions") { Factions.Make() };
        yield return new("Surfaces") { ImpactSurfaces.Manager() };

        Creature[] sizes = [Pip.Creature, Choir.Creature, Tallow.Creature, Porter.Creature];
        for (int i = 0; i < sizes.Length; i++) yield return Facing(sizes[i], new(i * 4 - 6, 0, 5));
        yield return Slab(new(-6, 1.5f, -6.55f), new(3, 3, .3f), 0);
        yield return Facing(Survivor.Creature, new(-6, 0, -6));
        // rises ahead
        yield return Slab(new(0, .2f, -8), new(4, .4f, 7), -18);
        yield return Facing(Survivor.Creature, new(0, .5f, -8));
        // Each step is .17 higher than the last. The eighth ends at 8 * .17 = 1.36, level with the
        // top of the landing behind it.
        for (int i = 0; i < 8; i++) yield return Slab(new(6, .085f + i * .17f, -6 - i * .3f), new(3, .17f, .3f), 0);
        yield return Slab(new(6, .68f, -9.8f), new(3, 1.36f, 3), 0);
        yield return Facing(Survivor.Creature, new(6, .9f, -7.4f));
    }

    static SceneObject Facing(Creature who, Vector3 place)
    {
        var one = StandIn.Make(who, place);
        // Those ahead look back along -Z and those behind look along +Z, so both groups face the
        // middle.
        one.Transform.LocalAngles = new(0, place.Z > 0 ? 180 : 0, 0);
        return one;
    }

    static SceneObject Slab(Vector3 place, Vector3 size, float pitch) => Stage.Part("Slab", stone, place, size, new(pitch, 0, 0));
}
