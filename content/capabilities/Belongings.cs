using static Qorvel.inputManager;

namespace HollowHunt;

/// <summary>Things to take along, to use and to drop, as many as one can carry.</summary>
sealed class Belongings : Capability
{
    public override string Name => "Belongings";

    public override KeyAction[] Keys => [new("Bag", KeyCode.I, joystickButtons.RightStickClick) { Pressed = c => new() { c.mainInventoryManager.inputOpenOrCloseInventory } }];

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        inventoryManager bag = character.mainInventoryManager = new()
        {
            inventoryEnabled = true, inventorySlotAmount = 20, checkWeightLimitToPickObjects = true, setTotalAmountWhenDropObject = true,
            playerControllerManager = character.mainPlayerController, playerInput = character.mainPlayerInputManager, pauseManager = character.mainPauseManager, usingDevicesManager = character.mainUsingDevicesSystem,
        };
        bag.mainInventoryWeightManager = character.mainInventoryWeightManager = new() { useInventoryWeightLimit = true, inventoryWeightLimit = 40, weightUnit = "kg", mainInventoryManager = bag };
        bag.eventOnInventoryListChange.Add(bag.mainInventoryWeightManager.updateInventoryWeight);
        bag.eventOnInventoryInitialized.Add(bag.mainInventoryWeightManager.updateInventoryWeight);
        character.SceneObject.Add(bag);
        character.SceneObject.Add(bag.mainInventoryWeightManager);

        player.Add(Goods.List());
        player.Add(BagMenu.Make(character));
        player.Add(ChestMenu.Make(character));
        player.Add(Lines(character));
    }

    /// <summary>Tells what was just taken.</summary>
    static SceneObject Lines(playerComponentsManager character)
    {
        SceneObject line = new("Line") { Pane.At(Align.BottomRight, 60, 220, 700, 34), new Label { Font = Look.Texts, Size = Look.TextSize, Color = Look.Bone, Align = Align.Right, TakesPointer = false } };
        line.Active = false;
        SceneObject all = new("Taken") { new Canvas { Order = 2 }, line };
        character.SceneObject.Add(character.mainPickUpsScreenInfo = new()
        {
            pickUpScreenInfoEnabled = true, durationTimerPerText = 2.5f, verticalDistance = 38, adjustTextSizeDelta = false,
            originalText = line, pickupsInfoParent = all.Transform, mainPlayerController = character.mainPlayerController,
        });
        return all;
    }

    public override Corner Corner => new(12, 9, at =>
    {
        const float high = .86f;
        foreach (int side in (int[])[-1, 1])
        {
            at.Block(Stuffs.Oak, new(side * 2.2f, high - .04f, 4.6f), new(3.8f, .08f, .9f), Ground.Wood);
            foreach (float x in (float[])[.5f, 3.9f])
                foreach (float z in (float[])[4.25f, 4.95f]) at.Box(Stuffs.Oak, new(side * x, high / 2 - .04f, z), new(.09f, high - .08f, .09f));
        }
        List<(string, int, Vector3, float)> things = [];
        void Lay(string name, int amount, int count, float x, float z = 4.6f, float apart = .16f)
        {
            for (int i = 0; i < count; i++) things.Add((name, amount, new(x + i % 4 * apart, high + .12f, z + i / 4 * apart), i * 77));
        }
        Lay("Apple", 1, 12, -3.9f, 4.4f);
        Lay("Beans", 1, 8, -3, 4.45f);
        Lay("Spirit", 1, 4, -2, 4.6f, .14f);
        Lay("Rag", 3, 2, -1.25f, 4.6f, .25f);
        Lay("Bandage", 1, 4, .5f, 4.6f);
        Lay("Medkit", 1, 2, 1.3f, 4.6f, .35f);
        Lay("Pistol", 1, 1, 2.2f);
        Lay("Fire Axe", 1, 1, 2.9f);
        Lay("Round Shield", 1, 1, 3.6f);
        things.AddRange([("Crate", 1, new(-4.6f, .25f, 6.4f), 20), ("Crate", 1, new(-3.7f, .25f, 6.7f), -8), ("Crate", 1, new(-4.2f, .7f, 6.5f), 50), ("Crate", 1, new(4.3f, .25f, 6.5f), 30)]);
        at.At(2.2f, 0, 1.6f).Chest(("Medkit", 2), ("Beans", 5), ("Apple", 10), ("Rag", 4));
        at.Put(new("Things") { new LaidOut { things = [.. things] } });
    });
}
