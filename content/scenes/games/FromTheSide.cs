namespace HollowHunt;

/// <summary>A small game seen from the side: up, down and along one street at night, to two keys, two gates and the light.</summary>
public static class FromTheSide
{
    static readonly Material
        wall = new() { Surface = SurfaceKind.Bricks, Color = new(.3f, .27f, .3f), SecondColor = new(.19f, .17f, .2f), Size = .9f, Wear = .5f },
        street = new() { Surface = SurfaceKind.Concrete, Color = new(.36f, .36f, .36f), Wear = .6f },
        boards = new() { Surface = SurfaceKind.Planks, Color = new(.44f, .32f, .2f), Wear = .4f };

    const float Deep = 3, High = 7, Deck = 2.8f, Begins = -6, Ends = 62;

    /// <summary>Metres to either side of the middle of the picture.</summary>
    const float Sees = 7;

    public static readonly SceneRecipe Recipe = new("From the side", () =>
    {
        Site site = new(square: 32);
        Street(site);
        UpAndDown(site);
        // over the deck and back below it
        site.At(49.6f, 0, 0).Key(KeysAndGates.Blue);
        Closed(site, 57, KeysAndGates.Blue);
        site.At(60, 0, 0).Goal();

        Views views = new(site);
        var view = views.FromTheSide("From the side", new(0, 2.3f, -11.5f), 1.7f, default, Vector3.UnitX, new Box(new(-20, -5, -8), new(80, 20, 8)));
        (view.useDifferentCameraFov, view.fovValue) = (true, 40);
        (view.followPlayerPositionSmoothly, view.followPlayerPositionSpeed) = (true, .18f);
        view.useHorizontalOffsetOnFaceSideOnMoving = true;
        view.horizontalOffsetOnFaceSideOnMoving = 1.6f;
        view.horizontalOffsetOnFaceSideOnMovingSpeed = .6f;
        (view.moveCameraLimitsX2_5d, view.moveCameraLimitsY2_5d) = (new(-6, 6), new(-3, 4));
        (view.setAIToStartOn2_5DView, view.setViewOnAllAIOnScene) = (true, true);

        // beyond the ends there is nothing to see
        camera2_5dZoneLimitSystem ends = new() { widthLimitLeft = 0, widthLimitRight = Ends - Begins - Sees * 2, useHeightLimit = false };
        site.Put(new("Ends of the street") { Position = new(Begins + Sees, 0, 0), Parts = [ends] });
        (view.useCameraLimitSystem, view.mainCamera2_5dZoneLimitSystem) = (true, ends);

        var can = Duel.Skills;
        var player = KeysAndGates.Player(new(-3, 0, 0), can);
        (view.startGameWithThisView, view.playerForView) = (true, player.GetBelow<playerController>().SceneObject);
        (float X, float Y, Skill Skill)[] foes =
            [(15, 0, Skill.Clumsy), (17, Deck, Skill.Clumsy), (31, 0, Skill.Steady), (44, Deck, Skill.Clumsy), (46, 0, Skill.Steady), (49, Deck, Skill.Clumsy)];
        return
        [
            .. site.Finish(), player, .. foes.Select(foe => Duel.Foe(new(foe.X, foe.Y + .05f, 0), foe.Skill)), .. KeysAndGates.Night(), .. Duel.Around(can),
        ];
    });

    static void Street(Site site)
    {
        // with a fire to leap over, in a pit that one can climb out of
        Floor(Begins, 24);
        Floor(25.5f, Ends);
        site.Block(street, new(24.75f, -1.175f, 0), new(1.5f, 1.25f, Deep));
        BoxCollider heat = new() { IsTrigger = true, Size = new(1.4f, .5f, Deep) };
        site.Put(new("Fire pit")
        {
            Position = new(24.75f, -.3f, 0), Layer = GameLayers.Unseen,
            Parts =
            [
                heat, new Light { Color = Lamps.Flame, Range = 7, Intensity = 2.5f },
                new applyDamageOnArea
                {
                    mainCollider = heat, layerToAffect = 1 << GameLayers.Characters | 1 << GameLayers.Hunters, activateAreaEffectAtStart = true,
                    useEffectRate = true, effectRate = .3f, effectAmount = 7, damageCanBeBlocked = false,
                },
            ],
        });
        foreach (float x in (float[])[24.4f, 25.1f])
            site.Put(new("Flames") { Position = new(x, -.5f, 0), Angles = new(-90, 0, 0), Parts = [new Restocked { template = Effects.Fire }] });

        site.Block(wall, new((Begins + Ends) / 2, High / 2 - 1, Deep / 2 + .2f), new(Ends - Begins, High + 2, .4f));
        foreach (float x in (float[])[Begins, Ends]) site.Block(wall, new(x, High / 2, 0), new(.4f, High, Deep));
        for (float x = Begins + 4; x < Ends; x += 8)
            site.At(x, 0, Deep / 2).Turned(180).WallLamp(x is > 9 and < 21 or > 39 and < 52 ? 2.1f : 3.4f, 0, Lamps.Sodium, 9, 11);

        void Floor(float from, float to) => site.Block(street, new((from + to) / 2, -.9f, 0), new(to - from, 1.8f, Deep));
    }

    static void UpAndDown(Site site)
    {
        for (int i = 0; i < 4; i++) site.Block(boards, new(5.45f + i * 1.3f, (i + 1) * .35f, 0), new(1.3f, (i + 1) * .7f, Deep), Ground.Wood);
        site.Block(boards, new(15, Deck - .12f, 0), new(10, .24f, Deep), Ground.Wood);
        site.At(19, Deck, 0).Key(KeysAndGates.Red);
        Closed(site, 21.4f, KeysAndGates.Red);

        const float run = 5.6f;
        float slope = MathF.Atan2(Deck, run) * Maths.Degrees;
        site.At(36.6f, Deck / 2, 0).Turned(roll: slope).Block(boards, new(0, -.12f, 0), new(MathF.Sqrt(run * run + Deck * Deck), .24f, Deep), Ground.Wood);
        site.Block(boards, new(45.7f, Deck - .12f, 0), new(12.7f, .24f, Deep), Ground.Wood);
    }

    /// <summary>Nobody gets over it.</summary>
    static void Closed(Site site, float x, Color color)
    {
        const float gate = 2.4f;
        site.At(x, 0, 0).Turned(90).Gate(color, Deep - .1f, gate);
        site.Block(wall, new(x, (gate + High) / 2 + .05f, 0), new(.3f, High - gate, Deep));
    }
}
