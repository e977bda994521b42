/*
 * Times fifty swimmers who steer in circles through one body of water. The lake and its bed are
 * built, the swimmers are placed in it, and sixty frames pass so that they can begin to swim.
 * After that only updateControllerBehavior is timed, called directly instead of through the game
 * loop. The counts before and after tell whether the timing was of swimmers who really swam.
 */
namespace HollowHunt.Bench;

/// <summary>Swimmers in one lake, at the surface and below it, who all go round.</summary>
sealed class Swimmers : Room
{
    const int Count = 50;

    public override void Measure()
    {
        Vector3 lake = new(120, 6, 20);
        Scenes.Current.Add(new("Lake")
        {
            new Water { Size = lake }, new waterVolume(), new swimTriggerSystem { tagToCheck = "" },
            new BoxCollider { IsTrigger = true, Center = new(0, -lake.Y / 2, 0), Size = lake }
        });
        // A centre at -6.5 and a height of 1 put its top at -6, just where the lake ends.
        Scenes.Current.Add(new("Bed") { Position = new(0, -6.5f, 0), Parts = [new BoxCollider { Size = lake with { Y = 1 } }] });
        List<(playerController Who, swimSystem Way)> all = [];
        for (int i = 0; i < Count; i++)
        {
            playerController who = new() { usedByAI = true };
            var character = CharacterTemplate.Make("Swimmer", Survivor.Creature, who);
            // Places run from x = -50 to 48, inside the lake's 60 to either side; even ones start
            // at -1.5, odd ones at -4.
            character.Transform.Position = new(i * 2 - Count, i % 2 == 0 ? -1.5f : -4, 0);
            swimSystem way = new() { mainPlayerController = who, layerForGroundDetection = GameLayers.Ground, swimForce = 300, swimMoveUpSpeed = 300 };
            character.Add(way);
            Scenes.Current.Add(character);
            all.Add((who, way));
        }
        for (int i = 0; i < 60; i++) GameLoop.Frame(Time.PhysicsStep);
        Figure("swimmers who don't swim", all.Count(one => !one.Way.behaviorCurrentlyActive), 0, "");

        int step = 0;
        Measure("a step of fifty swimmers", 2, "ms", () =>
        {
            // The heading changes outside the timed part, by .05 radians a call, so about 126
            // calls make a full circle.
            var (across, along) = MathF.SinCos(step++ * .05f);
            return Milliseconds(() =>
            {
                foreach (var (who, way) in all)
                {
                    (who.horizontalInput, who.verticalInput) = (across, along);
                    way.updateControllerBehavior();
                }
            });
        });
        Figure("swimmers who didn't move", all.Count(one => one.Way.totalForce == default || !one.Way.behaviorCurrentlyActive), 0, "");
        foreach (var root in Scenes.Current.RootObjects.ToArray()) root.DestroyNow();
    }
}
