namespace HollowHunt.Bench;

/// <summary>Somebody breaks the line of sight, goes somewhere else and sits down there: whether he is found again.</summary>
/// <remarks>After the room's name: how many tries with each weapon, and part of its name; "tell" for each second.</remarks>
class Hiders : Room
{
    const float Frame = 1 / 60f;

    /// <summary>Seconds for which he is out of sight before it counts, and for which he is looked for.</summary>
    const float Flees = 8, Waits = 20;

    static readonly string[] weapons = [Firearms.Pistol.Thing.Name, Fighter.Fists, Axe.Thing.Name];

    /// <summary>Metres from one corner of the streets to the next, and how many corners he goes round.</summary>
    const float Block = 9, Street = 3;
    const int Corners = 4;

    public override void Measure()
    {
        int tries = Wishes.Length > 0 ? int.Parse(Wishes[0]) : 12;
        foreach (string weapon in weapons)
        {
            if (!weapon.Contains(Wishes.ElementAtOrDefault(1) is { } name and not "tell" ? name : "")) continue;

            int found = 0, searched = 0;
            for (int i = 0; i < tries; i++)
            {
                Chance.Seed(i + 1);
                var (isFound, isSearched) = Hide(weapon);
                if (isFound) found++;
                if (isSearched) searched++;
            }
            Figure($"{weapon}: found again, of those who hid", 100f * found / tries, 50, "%");
            Within($"{weapon}: went to look for them", 100f * searched / tries, 90, 100, "%");
        }
    }

    (bool Found, bool Searched) Hide(string weapon)
    {
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(new("Hiders", () =>
        [
            .. Duel.Build(), .. from x in Enumerable.Range(-3, 6) from z in Enumerable.Range(-3, 6) select House((x + .5f) * Block, (z + .5f) * Block),
            Fighter.Make(weapon, isFriend: false, new(0, 0, 13), 180),
        ]));
        Scenes.Load(0);
        GameLoop.Frame(Frame);
        var player = Scenes.FindAll<playerComponentsManager>().Find(hub => !hub.mainPlayerController.usedByAI);
        var foe = Scenes.Find<Fighter>();
        var senses = foe.Get<findObjectivesSystem>();
        player.mainHealth.setInvincibleState(true);
        senses.enemyAlert(player.SceneObject);

        bool searched = false;
        int turns = 0;
        Vector3 goal = default, ahead = Vector3.Right;
        for (float passed = 0, hidden = 0; hidden < Flees + Waits && passed < 60; passed += Frame)
        {
            if (passed < 1 || turns > Corners) player.mainPlayerInputManager.overrideInputValues(0, 0, false);
            else if (Walk(player, goal))
            {
                if (turns++ > 0) ahead = Quaternion.Euler(0, Chance.Share < .5f ? 90 : -90, 0) * ahead;
                // crossings can be seen from four sides
                if (turns <= Corners) goal += ahead * (turns < Corners ? Block : Block * .5f);
            }
            GameLoop.Frame(Frame);
            hidden = turns < 2 ? 0 : hidden + Frame;
            searched |= foe.Get<FightMind>().Now is LooksForHim;
            if (Wishes.Contains("tell") && (int)passed != (int)(passed - Frame))
                Console.WriteLine($"{passed,4:0} {player.Transform.Position:0} {foe.Transform.Position:0} {foe.Get<FightMind>().Now} {senses.onSpotted}");
            if (hidden > Flees && senses.onSpotted) return (true, searched);
        }
        return (false, searched);
    }

    static SceneObject House(float x, float z) =>
        new("House") { Position = new(x, 1.5f, z), Parts = [new BoxCollider { Size = new(Block - Street, 3, Block - Street) }] };

    static bool Walk(playerComponentsManager player, Vector3 goal)
    {
        var (rest, view) = ((goal - player.Transform.Position).WithY(0), player.mainPlayerCamera.mainCamera.Transform);
        var to = rest.Normalized;
        player.mainPlayerInputManager.overrideInputValues(Vector3.Dot(to, view.Right), Vector3.Dot(to, view.Forward.WithY(0).Normalized), true);
        return rest.Length() < .6f;
    }
}
