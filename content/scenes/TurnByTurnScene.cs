/*
 * Sets up a fight in turns: a floor, the parts from Duel.Around, the player, two managers, two
 * companions and three opponents. Recipe puts a day stage before what Build yields. Companion and
 * Foe both start from Fighter.Make and pass through Named, which gives the figure its name and
 * hands its deeds to TurnByTurn.TakePart. Opponents binds its three into one group with
 * TurnByTurn.Unite. The same abilities object goes to the player and to Duel.Around.
 */
namespace HollowHunt;

/// <summary>The player and two companions meet three opponents of different kinds, and everybody waits for his turn.</summary>
public static class TurnByTurnScene
{
    public static readonly SceneRecipe Recipe = new("Turn by turn", () => [.. Stage.Day(), .. Build()]);

    public static IEnumerable<SceneObject> Build()
    {
        var abilities = Capability.With(new CloseCombat(), new Carrying(), new FireWeapons(), new Belongings(), new Followers(), new TurnByTurn());
        var player = PlayerTemplate.Make(fromBehind: true, capabilities: abilities);
        yield return new("Ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(70, 1, 70) }] };
        foreach (var part in Duel.Around(abilities)) yield return part;
        yield return player;
        yield return new("Game") { new gameManager() };
        yield return new("Players") { new playerCharactersManager { searchPlayersAtStart = true } };

        var hero = player.GetBelow<playerComponentsManager>().SceneObject;
        SceneObject[] friends = [Companion("Vera", new(-2, 0, -1.5f), Deed.Strike, Deed.Storm, Deed.Guard),
            Companion("Milo", new(2, 0, -1.5f), Deed.Strike, Deed.Mend, Deed.Guard)];
        // The list holds bodies, the objects that carry playerComponentsManager, and not the
        // wholes that are yielded; the hero comes first.
        hero.Get<turnBasedCombatTeamInfo>().characterTeamList = [hero, .. friends.Select(Body)];
        foreach (var friend in friends) yield return friend;
        foreach (var foe in Opponents(new(0, 0, 9), 180)) yield return foe;
    }

    /// <summary>Three of them: one with his fists, one with an axe and one who calls down lightning.</summary>
    internal static SceneObject[] Opponents(Vector3 middle, float heading)
    {
        // Sideways as the group sees it: with heading 180 it is (-1, 0, 0), so around the middle
        // (0, 0, 9) the Brawler stands at x 1.9 and the Conjurer at -1.9.
        var aside = Quaternion.Euler(0, heading, 0) * Vector3.Right;
        SceneObject[] all =
        [
            Foe("Brawler", Fighter.Fists, middle - aside * 1.9f, heading, Deed.Strike, Deed.Guard),
            Foe("Woodman", Axe.Thing.Name, middle, heading, Deed.Strike, Deed.Guard),
            Foe("Conjurer", Fighter.Fists, middle + aside * 1.9f, heading, Deed.Strike, Deed.Spark, Deed.Mend),
        ];
        TurnByTurn.Unite(25, [.. all.Select(Body)]);
        return all;
    }

    static SceneObject Body(SceneObject whole) => whole.GetBelow<playerComponentsManager>().SceneObject;

    static SceneObject Companion(string name, Vector3 place, params Deed[] known)
    {
        var whole = Fighter.Make(Fighter.Fists, isFriend: true, place);
        TurnByTurn.StandBy(Body(whole));
        return Named(whole, name, known);
    }

    static SceneObject Foe(string name, string weapon, Vector3 place, float heading, params Deed[] known) =>
        Seeking(Named(Fighter.Make(weapon, isFriend: false, place, heading), name, known));

    static SceneObject Seeking(SceneObject whole)
    {
        whole.GetBelow<Fighter>().seeks = true;
        return whole;
    }

    static SceneObject Named(SceneObject whole, string name, Deed[] known)
    {
        var who = Body(whole);
        // The name goes on the body and not on the whole, and then into both the ally and the
        // enemy name, so it reads the same on either side.
        who.Name = name;
        (who.Get<health>().settings.allyName, who.Get<health>().settings.enemyName) = (name, name);
        TurnByTurn.TakePart(who.Get<playerComponentsManager>(), known);
        return whole;
    }
}
