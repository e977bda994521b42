/*
 * Makes a player drag a heavy crate by scripted input, in a loop without end. Build sets crate,
 * wall and player in a line along Z, and Mover then takes hold of the crate through its
 * electronicDevice and overrides the player's input.
 */
namespace HollowHunt;

/// <summary>Somebody drags a crate about that is too heavy to lift.</summary>
public static class HeavyCrateScene
{
    public static readonly SceneRecipe Recipe = new("Heavy crate", Build);

    static IEnumerable<SceneObject> Build()
    {
        Site site = new();
        site.At(0, 0, .2f).Turned(20).HeavyCrate();
        var player = PlayerTemplate.Make(fromBehind: true);
        player.Transform.Position = new(0, 0, -1.4f);
        player.GetBelow<Flashlight>().SceneObject.Get<Light>().Enabled = false;
        player.Add(new Mover());
        return
        [
            .. site.Finish(), .. Stage.Day(), Stage.Part("Wall", Stage.Floor, new(0, 1, 5), new(8, 2, .4f)), player,
        ];
    }

    /// <summary>To the wall, back again, and away from it.</summary>
    sealed class Mover : Behaviour
    {
        protected override void OnStart() => StartRoutine(Steps());

        IEnumerator<Wait> Steps()
        {
            var who = GetBelow<playerController>();
            // Searches the running scene, so this belongs in the routine and not in Build, where
            // nothing is placed yet.
            var crate = Scenes.Find<dragObjectSystem>().SceneObject.GetBelow<electronicDevice>();
            yield return Wait.Seconds(1);
            while (true)
            {
                // The user is named before the device is activated, in every round.
                crate.setCurrentUser(who.SceneObject);
                crate.activateDevice();
                yield return Wait.Seconds(2);
                // Direction and seconds: forward for 5, back for 4, with half a second of no input
                // after each.
                foreach (var (along, seconds) in ((float, float)[])[(1, 5), (0, .5f), (-1, 4), (0, .5f)])
                {
                    who.playerInput.overrideInputValues(0, along, along != 0);
                    yield return Wait.Seconds(seconds);
                }
                crate.activateDevice();
                yield return Wait.Seconds(1.5f);
            }
        }
    }
}
