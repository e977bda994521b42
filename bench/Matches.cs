/*
 * Fights duels between two computer-led fighters and reports how many the weapon under test wins.
 * The parameterless Measure reads the wishes and hands each matching weapon to the other one,
 * which seeds the chance, lets Begin load a new scene, and runs frames until somebody is dead or
 * time is up. Between frames Tell can print what both do.
 */
namespace HollowHunt.Bench;

/// <summary>Two of the AI against each other: each weapon against bare hands, from across a street.</summary>
/// <remarks>After the room's name: how many fights of each pair, part of a weapon's name, another one in place of hands; "tell" for what both do.</remarks>
class Matches : Room
{
    const float Frame = 1 / 60f, Longest = 90, Apart = 14;

    /// <summary>The least of twelve fights that a weapon wins against bare hands.</summary>
    static readonly Dictionary<string, int> least = new()
    {
        [Firearms.Pistol.Thing.Name] = 9, [Firearms.Revolver.Thing.Name] = 9, [Firearms.Shotgun.Thing.Name] = 9, [Firearms.Rifle.Thing.Name] = 9,
        [Firearms.SubmachineGun.Thing.Name] = 9, [HuntingKnife.Pair.Name] = 7, [Spear.Thing.Name] = 7, [BowMind.Bow] = 7,
    };

    public override void Measure()
    {
        // The number has to be the first wish, as any other word there makes the parse throw.
        int fights = Wishes.Length > 0 ? int.Parse(Wishes[0]) : 12;
        string[] chosen = [.. Wishes.Skip(1).Where(static wish => wish != "tell")];
        // Taken as the exact name, whereas the weapon is found by a part of its name in any case.
        string other = chosen.ElementAtOrDefault(1) ?? Fighter.Fists;
        foreach (string weapon in Fighter.Arms.Keys)
            if (weapon.Contains(chosen.FirstOrDefault() ?? "", StringComparison.OrdinalIgnoreCase)) Measure(weapon, other, fights);
    }

    void Measure(string weapon, string other, int fights)
    {
        int won = 0;
        float seconds = 0, left = 0;
        for (int i = 0; i < fights; i++)
        {
            Chance.Seed(i + 1);
            // neither side may have an advantage
            var (one, two) = Begin(weapon, other, isFriend: i % 2 == 0);
            float begun = Time.Now;
            while (Time.Now < begun + Longest && !one.dead && !two.dead)
            {
                GameLoop.Frame(Frame);
                if (Wishes.Contains("tell")) Tell(one, two);
            }
            // A fight in which both die, or which lasts the full 90 seconds of game time, isn't
            // won, but still counts in both averages.
            if (two.dead && !one.dead) won++;
            left += one.healthAmount;
            seconds += Time.Now - begun;
        }
        string what = $"{weapon} against {other.ToLowerInvariant()}: {seconds / fights:0} s, {left / fights:0} left";
        // The lower bound shrinks with the number of fights: 9 of 12 becomes floor(9 * 5 / 12) = 3
        // of 5. It is 0 for a weapon without an entry, or when the other isn't bare hands.
        Within(what, won, other == Fighter.Fists ? MathF.Floor(least.GetValueOrDefault(weapon) * fights / 12f) : 0, fights, $"of {fights}");
    }

    static (health One, health Two) Begin(string weapon, string other, bool isFriend)
    {
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(new("Match", () =>
        [
            new("Ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(70, 1, 70) }] }, .. Duel.Around([]),
            Fighter.Make(weapon, isFriend, default), Fighter.Make(other, !isFriend, new(0, 0, Apart), 180),
        ]));
        Scenes.Load(0);
        GameLoop.Frame(Frame);
        var both = Scenes.FindAll<Fighter>();
        foreach (var fighter in both) fighter.seeks = true;
        // The first one found is taken for the bearer of the weapon, so the order in the recipe
        // decides whose wins are counted.
        return (both[0].Get<health>(), both[1].Get<health>());
    }

    string told;

    void Tell(health one, health two)
    {
        string now = $"{Doing(one),-40} {Doing(two),-40} {Vector3.Distance(one.Transform.Position, two.Transform.Position):0} m";
        // Health and distance are rounded to whole numbers, so small changes print nothing.
        if (now != told) Console.WriteLine($"{Time.Now,7:0.00}  {now}");
        told = now;

        static string Doing(health who)
        {
            var body = who.Get<Animator>();
            int layer = body.LayerIndex(Fighting.Layer);
            string gun = who.Get<playerWeaponsManager>() is { } guns && guns.isUsingWeapons() ? guns.isAimingWeapons() ? " aims" : " armed" : "";
            return $"{who.healthAmount,3:0} {who.Get<FightMind>().Now}{gun}: {body.NextState(layer).Name ?? body.CurrentState(layer).Name}";
        }
    }
}
