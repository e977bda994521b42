namespace HollowHunt;

/// <summary>Friends and challengers on an open field, each side with every weapon in turn. To see how they fight each other.</summary>
public static class Skirmish
{
    public static readonly SceneRecipe Recipe = new("Skirmish", () =>
    [
        .. Stage.Day(), .. Build(4, [.. Fighter.Arms.Keys]),
        new("Told") { new Canvas(), LifeBar.Watch(eyes = Stage.Eyes(new(-7.5f, 2.9f, 0), new(16, 90, 0), 52)) }, eyes,
    ]);

    static SceneObject eyes;

    /// <summary>The field, and so many on each side.</summary>
    public static IEnumerable<SceneObject> Build(int each, params string[] weapons)
    {
        yield return new("Ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(70, 1, 70) }] };
        foreach (var part in Duel.Around([])) yield return part;
        for (int i = 0; i < each * 2; i++)
        {
            bool isFriend = i % 2 == 0;
            int side = isFriend ? -1 : 1;
            var (fighter, who) = Fighter.Make(weapons[i / 2 % weapons.Length], isFriend,
                new((i / 2 - (each - 1) / 2f) * 1.8f, 0, side * 6), isFriend ? 0 : 180);
            fighter.GetBelow<Fighter>().seeks = true;
            who.Add(new Idleness());
            yield return fighter;
        }
    }
}

/// <summary>Measures for how long a fighter does nothing at all.</summary>
public class Idleness : Behaviour
{
    /// <summary>Metres within which he hasn't moved.</summary>
    const float Moves = .5f;

    public float longest;

    public float Now => Time.Now - since;

    Vector3 place;
    float since;

    protected override void OnStart() => Stir();

    protected override void OnFrame()
    {
        var who = Get<playerController>();
        if (who.isDead || who.actionActive || who.closeCombatAttackInProcess || who.isPlayerUsingWeapons()
            || Vector3.Distance(place, Transform.Position) > Moves) Stir();
        longest = MathF.Max(longest, Now);
    }

    void Stir() => (place, since) = (Transform.Position, Time.Now);
}
