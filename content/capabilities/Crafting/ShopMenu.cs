namespace HollowHunt;

/// <summary>What a shop has, or what it would pay for one's own things.</summary>
static class ShopMenu
{
    const int Order = 31;
    const float Wide = 1500, High = 800, List = 640, Row = 64, Kinds = 230;

    public static SceneObject Make(playerComponentsManager character)
    {
        vendorUISystem menu = new() { currentObjectSelectedPriceExtraText = " $", priceExtraText = "", outOfStockText = "0" };
        Notice said = new() { label = Pieces.Words("", Look.TextSize, Look.Texts, Look.Flame) };
        menu.eventOnPurchase.Add(said.SayDone, "Sold!");
        menu.eventOnSale.Add(said.SayDone, "Sold!");
        menu.eventOnNotEnoughMoney.Add(said.SayFailed, "You can't afford that.");
        menu.eventOnObjectOutOfStock.Add(said.SayFailed, "There is none left.");
        menu.eventOnNotEnoughLevel.Add(said.SayFailed, "Not at your level.");

        menu.vendorCategorySlotPanel = Kind(menu);
        menu.vendorObjectSlotPanel = Line(menu);
        SceneObject kinds = new("Kinds") { Pane.At(Align.TopLeft, Look.Margin, 130, Kinds, 500), new Column { Gap = 4 }, menu.vendorCategorySlotPanel },
            things = new("Things") { Pane.At(Align.Center, List, 60), new Column { Gap = 4 }, new FitContent { Width = false }, menu.vendorObjectSlotPanel };
        (menu.categorySlotsParent, menu.objectSlotsParent) = (kinds.Transform, things.Transform);
        var list = Pieces.ScrollList("List", new()
        {
            AnchorMin = Vector2.Zero, AnchorMax = new(0, 1), Pivot = new(0, .5f), Size = new(List, -250), AnchoredPosition = new(Look.Margin + Kinds + 20, -10)
        }, things);
        menu.vendorObjectListScrollbar = list.GetBelow<ScrollBar>(inactiveToo: true);

        menu.currentObjectNameText = Pieces.Words("", 36, Look.Titles, Look.Bone);
        menu.currentObjectInformationText = Pieces.Words("", Look.SmallSize, Look.Texts, Look.Ash);
        menu.totalPriceText = Pieces.Words("", 40, Look.Titles, Look.Flame);
        menu.totalMoneyAmountAvailableText = Pieces.Words("", Look.TextSize, Look.Texts, Look.Bone);
        menu.numberOfObjectsToUseText = new() { Font = Look.Texts, Size = 36, Bold = true, Color = Look.Bone, TakesPointer = false };
        SceneObject fewer = Pieces.MainButton("−"), more = Pieces.MainButton("+"), buy = Pieces.MainButton("Buy", menu.confirmBuyObject),
            sell = Pieces.MainButton("Sell", menu.confirmSellObject);
        fewer.Add(new PointerEvents { Pressed = { menu.startToRemoveObjectToUse }, Released = { menu.stopToRemoveObjectToUse } });
        more.Add(new PointerEvents { Pressed = { menu.startToAddObjectToUse }, Released = { menu.stopToAddObjectToUse } });
        foreach (var small in (SceneObject[])[fewer, more]) small.Get<Pane>().Size = new(64, Look.RowHeight + 8);
        foreach (var wide in (SceneObject[])[buy, sell]) wide.Get<Pane>().Size = new(220, Look.RowHeight + 8);
        setGameObjectActiveState buys = new(), sells = new();
        buy.Add(buys);
        sell.Add(sells);
        sell.Active = false;
        menu.eventOnSetBuyMode = new() { { buys.setActiveState, true }, { sells.setActiveState, false } };
        menu.eventOnSetSellMode = new() { { buys.setActiveState, false }, { sells.setActiveState, true } };

        SceneObject sides = new("Sides") { Pane.At(Align.BottomLeft, Look.Margin, 36, 520, Look.RowHeight), new Row { Gap = 10, FillsWidth = true } };
        OwnGoods own = new() { shop = menu, said = said };
        SceneObject theirs = Page.Tab("Their things"), yours = Page.Tab("Yours");
        (theirs.Get<Button>().Clicked, yours.Get<Button>().Clicked) = (new() { menu.setBuyMode }, new() { own.Show });
        menu.eventOnSetBuyMode.Add(Page.Open, theirs);
        menu.eventOnSetSellMode.Add(Page.Open, yours);
        foreach (var side in (SceneObject[])[theirs, yours]) sides.Add(side);
        float right = Look.Margin * 2 + Kinds + 20 + List;
        menu.vendorMenu = Pieces.Panel("Shop", Pane.At(Align.Center, Wide, High), Pieces.Heading("Stall"));
        foreach (var part in (SceneObject[])
        [
            kinds, list, sides,
            View(menu, character),
            new("Chosen")
            {
                Pane.Fill(right, 330, Look.Margin, 250), new Column { Gap = 14 }, new SceneObject("Name") { new Pane(), menu.currentObjectNameText },
                new SceneObject("What") { new Pane(), menu.currentObjectInformationText }, new SceneObject("Price") { new Pane(), menu.totalPriceText }
            },
            new("Said") { Pane.At(Align.BottomRight, Look.Margin, 190, 440, 40), said.label },
            new("Trade") { Pane.At(Align.BottomRight, Look.Margin, 110, 440, Look.RowHeight + 8), new Row { Gap = 10 }, fewer,
                new SceneObject("Number") { Pane.At(Align.Center, 64, Look.RowHeight), menu.numberOfObjectsToUseText }, more, buy, sell },
            new("Purse") { Pane.At(Align.BottomRight, Look.Margin, 44, 440, 40), menu.totalMoneyAmountAvailableText },
            Pieces.BackHint("Back", Pane.At(Align.TopRight, Look.Margin, 44, 300, 44)),
        ]) menu.vendorMenu.Add(part);
        foreach (var part in (Component[])[new CanvasGroup(), new FadesIn(), said, own]) menu.vendorMenu.Add(part);
        menu.vendorMenu.Active = false;
        character.Add(menu);
        character.mainPauseManager.ingameMenuInfoList.Add(
            new() { Name = "Vendor System", closeMenuIfGamePaused = true, closeMenuEvent = new() { menu.openOrCloseVendorMenuByButton } });
        return new("Shop") { new Canvas { Order = Order }, menu.vendorMenu.Audible() };
    }

    /// <summary>The chosen thing from all sides; who holds it turns it.</summary>
    static SceneObject View(vendorUISystem menu, playerComponentsManager character)
    {
        var (stand, eye, lamp) = BagMenu.LookedAt(character.SceneObject, 720);
        menu.inventoryCamera = eye;
        (menu.lookObjectsPosition, menu.rotationSpeed) = (stand, 3);
        stand.SceneObject.Add(new Turntable { eye = eye, lamp = lamp });
        menu.inventoryMenuRenderTexture = new() { Texture = eye.Target, KeepsAspect = true };
        return new("View")
        {
            Pane.At(Align.TopRight, Look.Margin, 100, 440, 230), menu.inventoryMenuRenderTexture,
            new PointerEvents { Pressed = { menu.enableObjectRotation }, Released = { menu.disableObjectRotation } }
        };
    }

    static SceneObject Kind(vendorUISystem menu)
    {
        var kind = Pieces.Button("", null);
        var press = kind.Get<Button>();
        press.Clicked = new() { { menu.getCategoryPressedButton, press } };
        var mark = Mark();
        kind.Add(mark);
        kind.Add(new vendorCategorySlotPanel
        {
            mainVendorCategorySlotPanelInfo = { button = press, categoryNameText = kind.GetBelow<Label>(inactiveToo: true), pressedIcon = mark }
        });
        return kind;
    }

    static SceneObject Line(vendorUISystem menu)
    {
        var line = Pieces.Button("", null);
        line.Get<Pane>().Size = new(List, Row);
        var press = line.Get<Button>();
        press.Clicked = new() { { menu.getObjectPressedButton, press } };
        Label left = Text(Look.Ash), price = Text(Look.Bone), level = Text(Look.Ember);
        var mark = Mark();
        line.Add(mark);
        line.Add(new SceneObject("Left") { Pane.At(Align.Right, 150, 0, 90, Row), left });
        line.Add(new SceneObject("Price") { Pane.At(Align.Right, Look.RowIndent, 0, 120, Row), price });
        line.Add(new SceneObject("Level") { Pane.At(Align.Right, 250, 0, 120, Row), level });
        line.Add(new vendorObjectSlotPanel
        {
            mainVendorObjectSlotPanelInfo =
            {
                button = press, objectNameText = line.GetBelow<Label>(inactiveToo: true), objectAmountAvailableText = left, objectPriceText = price,
                objectLevelText = level, pressedIcon = mark
            }
        });
        return line;

        static Label Text(Color color) => new() { Font = Look.Texts, Size = Look.SmallSize, Color = color, Align = Align.Right, TakesPointer = false };
    }

    static SceneObject Mark()
    {
        SceneObject mark = new("Mark") { Pane.Fill(), new Image { Color = Look.Ember, Radius = Look.Radius, Line = 2, TakesPointer = false } };
        mark.Active = false;
        return mark;
    }
}

/// <summary>Shows a player what he could sell, or tells him that he has nothing.</summary>
public class OwnGoods : Behaviour
{
    public vendorUISystem shop;
    public Notice said;

    public void Show()
    {
        shop.setSellMode();
        if (!shop.sellingObjects || shop.vendorInventoryList.Count == 0) said.SayFailed("You have nothing to sell.");
    }
}

/// <summary>Shows what stands on it from all sides, as long as somebody looks.</summary>
public class Turntable : Behaviour
{
    /// <summary>Degrees a second.</summary>
    const float Speed = 28;

    public Camera eye;
    public Light lamp;

    protected override void OnFrame()
    {
        lamp.Enabled = eye.Enabled;
        if (eye.Enabled) Transform.Rotation = Quaternion.About(Vector3.Up, Speed * Time.RealFrameTime) * Transform.Rotation;
    }
}
