namespace HollowHunt;

/// <summary>Whoever runs at the rock runs on up its side, as long as he doesn't stop.</summary>
static class RunUp
{
    static readonly Color streak = new(.7f, .5f, 1);

    static readonly Material paint = Stuffs.Glow(streak * 1.6f);

    static readonly Sound begins = new("runs up", () => Wave.Noise(.9f, 441).Band(t => 500 + 2600 * t, 1.5f).Swell(.3f, .6f)
        .With(Wave.Tone(.9f, t => 140 + 300 * t).Swell(.2f, .6f), .5f).Loud(-22).Samples);

    public static void Give(playerComponentsManager character)
    {
        SoundSource heard = new() { Sound = begins, FarDistance = 25 };
        character.SceneObject.Add(new SceneObject("Runs up") { heard });
        character.SceneObject.Add(new gravityWallRunSystem
        {
            layer = GameLayers.Ground, wallWalkRotationSpeed = 8, animSpeedMultiplierOnWallRun = 1.35f, mainRagdollActivator = character.mainRagdollActivator,
            trailsPrefab = new("Trail")
            {
                new TrailRenderer
                {
                    Material = new(Shader.Glowing) { Color = new(1.5f, 1.5f, 1.5f) }, StartWidth = .045f, EndWidth = .005f, LeastStep = .08f,
                    StartColor = streak.WithAlpha(.5f), EndColor = streak.WithAlpha(0),
                }
            },
            useEventOnWallWalkStart = true, eventOnWallWalkStart = new() { heard.Play },
        });
    }

    /// <summary>Around something so wide, high and deep that stands here. Lines on the ground lead to it.</summary>
    public static void Zone(Site at, Vector3 size)
    {
        const float around = 3;
        at.Put(new("Here one can run up")
        {
            Position = new(0, size.Y / 2, 0),
            Parts =
            [
                new BoxCollider { IsTrigger = true, Size = size + new Vector3(around * 2) },
                new gravityWallRunTriggerSystem { tagToCheck = "Player", stopWallRunningOnExit = true },
            ],
        });
        foreach (int side in (int[])[-1, 1]) at.Box(paint, new(side * .5f, .012f, -size.Z / 2 - 3), new(.07f, .02f, 3));
    }
}
