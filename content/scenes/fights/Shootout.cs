namespace HollowHunt;

/// <summary>The player against gunmen, among a few walls to hide behind.</summary>
public static class Shootout
{
    static readonly string pistol = Firearms.Pistol.Thing.Name, shotgun = Firearms.Shotgun.Thing.Name, rifle = Firearms.Rifle.Thing.Name;

    public static readonly SceneRecipe
        One = Against("Against a pistol", pistol), Sparks = Against("Against sparks", Fighter.Sparks, Fighter.Sparks),
        Three = Against("Against three guns", pistol, shotgun, rifle),
        Five = Against("Against five guns", pistol, shotgun, rifle, Firearms.SubmachineGun.Thing.Name, Firearms.Revolver.Thing.Name);

    static SceneRecipe Against(string name, params string[] arms) => new(name, () => [.. Stage.Day(), .. Duel.Build(), .. Walls(), .. Opponents(arms)]);

    static IEnumerable<SceneObject> Opponents(string[] arms) =>
        arms.Select((arm, i) => (SceneObject)Fighter.Make(arm, isFriend: false, new((i - (arms.Length - 1) / 2f) * 3.5f, 0, 16 + i % 2 * 2), 180));

    static IEnumerable<SceneObject> Walls()
    {
        Site at = new();
        foreach (var (x, z, turn) in (ReadOnlySpan<(float, float, float)>)[(-4, 4, 0), (3.5f, 7, 20), (-1.5f, 11, -10), (7, 13, 90), (-8, 12, 70)])
            at.At(x, 0, z).Turned(turn).Block(Stuffs.Oak, new(0, .6f, 0), new(2.2f, 1.2f, .3f), Ground.Wood);
        return at.Finish();
    }
}
