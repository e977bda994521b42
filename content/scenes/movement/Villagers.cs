namespace HollowHunt;

/// <summary>Everybody who lives in the village, side by side: nobody may be taken for somebody else.</summary>
public static class Villagers
{
    public static readonly SceneRecipe Recipe = new("Villagers", Build);

    static IEnumerable<SceneObject> Build()
    {
        foreach (var part in Stage.Day()) yield return part;
        Likeness[] all = [Likeness.Mara, Likeness.Anton, Likeness.Irma, Likeness.Milo];
        for (int i = 0; i < all.Length; i++)
        {
            var who = StandIn.Make(Survivor.Creature, new(-1.35f + i * .9f, 0, 2.4f));
            who.Transform.LocalAngles = new(0, 185, 0);
            all[i].Dress(who);
            yield return who;
        }
        yield return Stage.Eyes(new(0, 1.35f, 0), new(5, 0, 0), 52);
        yield return new("Factions") { Factions.Make() };
    }
}
