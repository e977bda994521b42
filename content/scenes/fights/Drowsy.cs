/*
 * Sets two enemies in a place without a player, one to be sedated over and over, the other nine
 * units behind a thing that wails.
 */
namespace HollowHunt;

/// <summary>One is put to sleep again and again, and another one goes to see what wails there.</summary>
public static class Drowsy
{
    public static readonly SceneRecipe Recipe = new("Asleep, and lured away", () =>
    {
        SceneObject sleeper = Fighter.Make(Fighter.Fists, isFriend: false, new(-1.5f, 0, 2), 150);
        SceneObject listener = Fighter.Make(Fighter.Fists, isFriend: false, new(3.5f, 0, 11), 200);
        var life = sleeper.GetBelow<health>();
        // Starts at 0, so the first dose falls in the first frame and each later one 14 seconds
        // after the last. Each build has its own.
        float next = 0;
        life.SceneObject.Add(new EachFrame((_, since) =>
        {
            if (since < next) return;

            next = since + 14;
            life.sedateCharacter(7);
        }));
        var wail = Wail.Make();
        wail.Transform.Position = new(2.5f, .4f, 2);
        return
        [
            .. Stage.Day(), .. Duel.Around([]), new("Ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(60, 1, 60) }] },
            sleeper, listener, wail, Stage.Eyes(new(0, 2.4f, -4), new(14, 0, 0), 55)
        ];
    });
}
