/*
 * Makes three recipes that differ only in the guns of the opponents. Against wraps the whole build
 * in a lambda, so day, duel, walls and gunmen are made anew whenever the recipe is built.
 */
namespace HollowHunt;

/// <summary>The player against gunmen, among a few walls to hide behind.</summary>
public static class Shootout
{
    public static readonly SceneRecipe
        One = Against("Against a pistol", Firearms.Pistol),
        Three = Against("Against three guns", Firearms.Pistol, Firearms.Shotgun, Firearms.Rifle),
        Five = Against("Against five guns", Firearms.Pistol, Firearms.Shotgun, Firearms.Rifle, Firearms.SubmachineGun, Firearms.Revolver);

    static SceneRecipe Against(string name, params Firearm[] guns) => new(name, () => [.. Stage.Day(), .. Duel.Build(), .. Walls(), .. Opponents(guns)]);

    /// <summary>
    /// Centres the gunmen on x = 0, 3.5 apart, with every second one 2 farther back. Five stand at
    /// x = -7 to 7 and z = 16, 18, 16, 18, 16; one alone stands at 0, 16.
    /// </summary>
    static IEnumerable<SceneObject> Opponents(Firearm[] guns) =>
        guns.Select((gun, i) => Fighter.Make(gun.Thing.Name, isFriend: false, new((i - (guns.Length - 1) / 2f) * 3.5f, 0, 16 + i % 2 * 2), 180));

    static IEnumerable<SceneObject> Walls()
    {
        Site at = new();
        foreach (var (x, z, turn) in (ReadOnlySpan<(float, float, float)>)[(-4, 4, 0), (3.5f, 7, 20), (-1.5f, 11, -10), (7, 13, 90), (-8, 12, 70)])
            at.At(x, 0, z).Turned(turn).Block(Stuffs.Oak, new(0, .6f, 0), new(2.2f, 1.2f, .3f), Ground.Wood);
        return at.Finish();
    }
}
