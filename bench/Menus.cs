/*
 * Times how long interface work takes: a canvas of plain buttons at rest and with one changing
 * text, then a crafting menu and an inventory filled with some 500 entries. Measure destroys its
 * canvas before it goes on to MeasureMaking and MeasureBag, each of which replaces the build list
 * and loads its own scene. Timings of changes read Interface.Drawings after the frame, so that
 * painting is counted along with layout.
 */
namespace HollowHunt.Bench;

sealed class Menus : Room
{
    public override void Measure()
    {
        SceneObject canvas = new("canvas") { new Canvas() };
        // Each button has a text below it, so 250 of them make the 500 elements.
        for (int i = 0; i < 250; i++)
            canvas.Add(new SceneObject("button")
            {
                Pane.At(Align.Center, i, 0, 100, 100), new Image(), new Button(), new SceneObject("text") { Pane.Fill(), new Label { Text = "Button " + i } }
            });
        Scenes.Current.Add(canvas);
        GameLoop.Frame(1 / 60f);

        Measure("frame with 500 elements at rest", .02, "ms", () => Milliseconds(() => GameLoop.Frame(1 / 60f)));
        Measure("the same, allocated", 0, "bytes", () => Bytes(() => GameLoop.Frame(1 / 60f)));

        var label = canvas.GetBelow<Label>();
        int seconds = 0;
        string[] times = ["03:24", "03:25"];
        Measure("one text of 500 elements changes, laid out and painted", .5, "ms", () => Milliseconds(() =>
        {
            // The lowest bit of the counter alternates between the two texts, so that each run
            // brings a real change.
            label.Text = times[seconds++ & 1];
            GameLoop.Frame(1 / 60f);
            _ = Interface.Drawings;
        }));
        canvas.DestroyNow();
        MeasureMaking();
        MeasureBag();
    }

    /// <summary>The bag of somebody who has picked up one of everything.</summary>
    void MeasureBag()
    {
        const int things = 500;
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(new("Bag", () => Yard.Build(new HollowHunt.Belongings(), new Life())));
        Scenes.Load(0);
        // The things must be in the list before the bag is asked to pick them up, since that goes
        // by name alone.
        Scenes.Find<inventoryListManager>().inventoryCategoryInfoList[0].inventoryList.AddRange(Enumerable.Range(0, things)
            .Select(i => new inventoryInfo { Name = $"Thing {i}", inventoryGameObject = new("Model"), inventoryObjectPrefab = Tests.Belongings.Template() }));
        for (int i = 0; i < 60; i++) GameLoop.Frame(1 / 60f);
        var bag = Scenes.Find<playerComponentsManager>().mainInventoryManager;
        // Neither weight nor space may stop the picking up, or the bag would hold fewer things
        // than the figure says.
        bag.checkWeightLimitToPickObjects = false;
        bag.addInventoryExtraSpace(things);
        for (int i = 0; i < things; i++) bag.tryToPickUpObjectByName($"Thing {i}", 1);

        // Each run closes the bag first, so that it really opens; the closing is part of the time.
        Measure($"a bag with {things} things opens", 50, "ms", () => Milliseconds(() =>
        {
            bag.openOrCloseInventory(false);
            bag.openOrCloseInventory(true);
            GameLoop.Frame(1 / 60f);
            _ = Interface.Drawings;
        }));
        float place = 0;
        Measure("a frame in which it scrolls", 16, "ms", () => Milliseconds(() =>
        {
            // The place goes .1, .2 and so on and wraps below 1, so the list moves down from the
            // top by a tenth in each run.
            bag.inventoryListScrollRect.VerticalPosition = 1 - (place = (place + .1f) % 1);
            GameLoop.Frame(1 / 60f);
            _ = Interface.Drawings;
        }));
    }

    /// <summary>The menu of somebody who can make very much.</summary>
    void MeasureMaking()
    {
        const int kinds = 500;
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(Crafting.Recipe);
        Scenes.Load(0);
        for (int i = 0; i < 60; i++) GameLoop.Frame(1 / 60f);
        var menu = Scenes.Find<craftingUISystem>(inactiveToo: true);
        // whatever menu comes first pays for all
        Open();
        menu.openOrCloseMenuPanel(false);
        var all = menu.craftingBlueprintInfoTemplateDataList;
        foreach (var category in all)
        {
            var known = category.craftingBlueprintInfoTemplateList;
            // Repeats the known blueprints in turn until each category has its share. The division
            // drops the remainder: three categories would get 166 each, 498 in all. A category
            // without blueprints would make the modulo throw.
            category.craftingBlueprintInfoTemplateList = [.. Enumerable.Range(0, kinds / all.Count).Select(i => known[i % known.Count])];
        }
        menu.amountOfObjectButtonsToSpawn = kinds;
        // Cleared before the panel is initialized again, now with the longer lists and the higher
        // number of buttons.
        menu.UIElementSpawned = false;
        menu.initializeMenuPanel();

        Figure($"menu with {kinds} things to make opens for the first time", Milliseconds(Open), 50, "ms");
        menu.openOrCloseMenuPanel(false);
        Measure("the same, later", 50, "ms", () =>
        {
            // Only the opening is timed; closing comes after it, so that the next run finds the
            // menu shut.
            double taken = Milliseconds(Open);
            menu.openOrCloseMenuPanel(false);
            return taken;
        });
        menu.openOrCloseMenuPanel(true);
        var bar = menu.menuPanelObject.GetBelow<ScrollBar>();
        Measure("a frame in which it scrolls", 16, "ms", () => Milliseconds(() =>
        {
            bar.Value = (bar.Value + .013f) % 1;
            GameLoop.Frame(1 / 60f);
            _ = Interface.Drawings;
        }));

        void Open()
        {
            menu.openOrCloseMenuPanel(true);
            GameLoop.Frame(1 / 60f);
            _ = Interface.Drawings;
        }
    }
}
