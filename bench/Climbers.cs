/*
 * Hangs fifty climbers on a wall of boxes, counts those who lost their hold after forty steps, and
 * then times the climbing itself. That timing calls the climbing system and its limbs directly and
 * runs no frame of the game loop, so the cost of the rest of the game isn't in it.
 */
namespace HollowHunt.Bench;

/// <summary>Climbers on a wall of layered rock, who all go up and to the right.</summary>
sealed class Climbers : Room
{
    const int Count = 50;

    public override void Measure()
    {
        // The blocks stand out unevenly by 0 to .1 m, in steps of .025, so hands and feet meet
        // ledges: x 1, y 0 gives 7 % 5 = 2, which is .05 m.
        for (int x = 0; x < 130; x++)
            for (int y = 0; y < 30; y++)
                Scenes.Current.Add(new("Layer")
                {
                    Position = new(x - 1, y * .5f, 1 + (x * 7 + y * 3) % 5 * .025f), Parts = [new BoxCollider { Size = new(1, .5f, .6f) }]
                });
        List<(playerController Who, freeClimbSystem Way, freeClimbSystemIK Limbs)> all = [];
        for (int i = 0; i < Count; i++)
        {
            playerController who = new() { usedByAI = true };
            var character = CharacterTemplate.Make("Climber", Survivor.Creature, who);
            character.Transform.Position = new(i * 2, 1, 0);
            freeClimbSystemIK limbs = new() { animator = character.Get<Animator>(), layerMask = GameLayers.Ground };
            freeClimbSystem way = new()
            {
                mainPlayerController = who, limbs = limbs, raycastLayermask = GameLayers.Ground, surfaceOffset = .37f, climbVelocityThirdPerson = .9f
            };
            character.Add(limbs);
            character.Add(way);
            Scenes.Current.Add(character);
            all.Add((who, way, limbs));
        }
        // The characters live through one step before they are told to climb.
        GameLoop.Frame(Time.PhysicsStep);
        foreach (var (_, way, _) in all)
        {
            way.setCheckIfDetectClimbActiveState(true);
            way.setClimbActiveState(true);
        }
        for (int i = 0; i < 40; i++) GameLoop.Frame(Time.PhysicsStep);
        // Whoever has fallen off would make the timing below look cheaper than it is, so this is
        // counted first.
        Figure("climbers who don't hold on", all.Count(one => !one.Way.climbActive), 0, "");

        // Counts the rounds, not the climbers: for 60 rounds Y is 1, for the next 60 it is -1.
        int step = 0;
        Measure("a step of fifty climbers, with their hands and feet", 2, "ms", () =>
        {
            // to and fro, so that they stay on the wall
            Vector2 wish = new(1, step++ / 60 % 2 == 0 ? 1 : -1);
            return Milliseconds(() =>
            {
                foreach (var (who, way, limbs) in all)
                {
                    // X takes the value of Y, so they climb up and to the right, then back down
                    // the same slant.
                    who.rawAxisValues = wish with { X = wish.Y };
                    way.updateControllerBehavior();
                    limbs.updateOnAnimatorIKState();
                }
            });
        });
        foreach (var root in Scenes.Current.RootObjects.ToArray()) root.DestroyNow();
    }
}
