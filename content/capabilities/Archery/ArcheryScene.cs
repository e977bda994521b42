/*
 * Sets up demonstration scenes for the bow, seen from behind or through the archer's eyes, and a
 * yard for rope arrows. Build puts the butts, a player and a second figure together and adds
 * Practises to the player, whose endless routine works the bow through the same methods as the
 * keys.
 */
namespace HollowHunt;

/// <summary>An archer before the butts shoots one kind of arrow after the other, over and over.</summary>
public static class ArcheryScene
{
    public static readonly SceneRecipe Recipe = new("Archery", () => Build(fromBehind: true)),
        FromWithin = new("Archery through his eyes", () => Build(fromBehind: false)),
        WithRopes = new("Rope arrows", () => Yard.Build(new Archery(), new Ropes(), new Balancing()));

    static IEnumerable<SceneObject> Build(bool fromBehind)
    {
        Site site = new();
        ArcheryButts.Build(site);
        var player = PlayerTemplate.Make(fromBehind: fromBehind, capabilities: [new Archery()]);
        player.GetBelow<Flashlight>().SceneObject.Get<Light>().Enabled = false;
        player.GetBelow<playerController>().SceneObject.Add(new Practises());
        return
        [
            .. site.Finish(), .. Stage.Day(), player, StandIn.Make(Survivor.Creature, new(-1.9f, 0, 8.6f)),
            new("Surfaces") { ImpactSurfaces.Manager() },
        ];
    }

    sealed class Practises : Behaviour
    {
        protected override void OnStart() => StartRoutine(Steps());

        IEnumerator<Wait> Steps()
        {
            var (bow, view) = (Get<bowSystem>(), Get<playerComponentsManager>().mainPlayerCamera);
            Transform.SetPose(new(0, 0, 1.8f), Quaternion.Identity);
            view.Transform.Rotation = Quaternion.Identity;
            yield return Wait.Seconds(1);
            Get<BowBearer>().TakeOrPutAway();
            // Longer than the .8 seconds of drawing the bow, so aiming begins with it in hand.
            yield return Wait.Seconds(1.2f);
            // The yaw of -18 degrees fits the butt at (-3.6, 13): seen from z 1.8 it is 3.6 aside
            // over 11.2, or 17.8 degrees.
            while (true)
            {
                // the nearest butt
                view.Transform.Rotation = Quaternion.Euler(0, -18, 0);
                view.setLookAngleValue(new(0, 1));
                bow.inputSetAimBowState(true);
                for (int i = 0; i < 2; i++)
                {
                    // More than the 1.9 seconds the bow demands between shots; a shorter wait
                    // would ask for an arrow that isn't ready.
                    yield return Wait.Seconds(2.2f);
                    bow.inputFireArrow();
                }
                yield return Wait.Seconds(1);
                bow.inputSetAimBowState(false);
                yield return Wait.Seconds(1);
                bow.inputChangeArrowType();
            }
        }
    }
}
