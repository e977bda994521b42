using System.Globalization;

namespace HollowHunt;

/// <summary>What a shop has, or what it would pay for one's own things.</summary>
static class ShopMenu
{
    const int Order = 31;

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
        SceneObject kinds = new("Kinds") { new Pane(), new Row { Gap = Look.Gap }, menu.vendorCategorySlotPanel },
            things = new("Things") { new Pane(), new Column { Gap = 4 }, menu.vendorObjectSlotPanel }, list = Page.Scrolls(things);
        (menu.categorySlotsParent, menu.objectSlotsParent) = (kinds.Transform, things.Transform);
        menu.vendorObjectListScrollbar = list.GetBelow<ScrollBar>(inactiveToo: true);

        menu.currentObjectNameText = Page.Name();
        menu.currentObjectInformationText = Pieces.Words("", Look.TextSize, Look.Texts, Look.Ash);
        menu.totalPriceText = Pieces.Words("", Look.HeadingSize, Look.Texts, Look.Flame);
        menu.totalMoneyAmountAvailableText = Pieces.Words("", Look.HeadingSize, Look.Texts, Look.Flame);
        menu.numberOfObjectsToUseText = Pieces.Words("", Look.TextSize, Look.Texts, Look.Bone);
        OwnGoods own = new()
        {
            shop = menu, said = said, load = character.mainInventoryWeightManager, told = Pieces.Words("", Look.TextSize, Look.Texts, Look.Ash)
        };
        menu.eventOnSale.Add(own.Sold);
        SceneObject fewer = Page.Command("−"), more = Page.Command("+"), buy = Page.Command("Buy", own.Buy, leadsOn: true),
            sell = Page.Command("Sell", menu.confirmSellObject, leadsOn: true);
        fewer.Add(new PointerEvents { Pressed = { menu.startToRemoveObjectToUse }, Released = { menu.stopToRemoveObjectToUse } });
        more.Add(new PointerEvents { Pressed = { menu.startToAddObjectToUse }, Released = { menu.stopToAddObjectToUse } });
        setGameObjectActiveState buys = new(), sells = new();
        buy.Add(buys);
        sell.Add(sells);
        sell.Active = false;

        SceneObject theirs = Page.Tab("Their things"), yours = Page.Tab("Yours");
        (theirs.Get<Button>().Clicked, yours.Get<Button>().Clicked) = (new() { menu.setBuyMode }, new() { own.Show });
        menu.eventOnSetBuyMode = new() { own.Forget, { buys.setActiveState, true }, { sells.setActiveState, false }, { Page.Open, theirs } };
        menu.eventOnSetSellMode = new() { own.Forget, { buys.setActiveState, false }, { sells.setActiveState, true }, { Page.Open, yours } };
        menu.vendorMenu = new Page("Stall")
        {
            Means = [new("Purse") { new Pane(), menu.totalMoneyAmountAvailableText }], Tabs = [kinds], Sides = [theirs, yours],
            Choices = [Columns("In stock", "Price"), list],
            Chosen =
            [
                View(menu, character), Page.Words(menu.currentObjectNameText), Page.Words(menu.currentObjectInformationText), Page.Words(own.told),
                Page.Words(menu.totalPriceText), Page.Words(said.label)
            ],
            Commands = [buy, sell, fewer, new("Number") { new Pane(), new LayoutSize { Width = 40 }, menu.numberOfObjectsToUseText }, more],
            LeadsOn = [buy, sell],
        }.For(character);
        foreach (var part in (Component[])[said, own]) menu.vendorMenu.Add(part);
        character.Add(menu);
        character.mainPauseManager.ingameMenuInfoList.Add(
            new() { Name = "Vendor System", closeMenuIfGamePaused = true, closeMenuEvent = new() { menu.openOrCloseVendorMenuByButton } });
        return new("Shop") { new Canvas { Order = Order }, menu.vendorMenu.Audible(rustles: true) };
    }

    /// <summary>Over the ends of the lines.</summary>
    static SceneObject Columns(params string[] heads) => new("Columns")
    {
        Pane.At(Align.Center, Page.List, 32), new Row { Right = Look.RowIndent, Gap = 18, Align = Align.Right }, heads.Select(static head =>
        {
            var label = Pieces.Words(head, Look.SmallSize, Look.Texts, Look.Ash);
            label.Align = Align.Right;
            return new SceneObject(head) { new Pane(), new LayoutSize { Width = Choice.Column }, label };
        })
    };

    /// <summary>The chosen thing from all sides; who holds it turns it.</summary>
    static SceneObject View(vendorUISystem menu, playerComponentsManager character)
    {
        var (stand, eye, lamp) = BagMenu.LookedAt(character.SceneObject, 720);
        menu.inventoryCamera = eye;
        (menu.lookObjectsPosition, menu.rotationSpeed) = (stand, 3);
        stand.SceneObject.Add(new Turntable { eye = eye, lamp = lamp });
        menu.inventoryMenuRenderTexture = new() { Texture = eye.Target, KeepsAspect = true };
        var view = Page.Picture(menu.inventoryMenuRenderTexture);
        view.Add(new PointerEvents { Pressed = { menu.enableObjectRotation }, Released = { menu.disableObjectRotation } });
        return view;
    }

    static SceneObject Kind(vendorUISystem menu)
    {
        var kind = Page.Tab("");
        var press = kind.Get<Button>();
        press.Clicked = new() { { menu.getCategoryPressedButton, press } };
        kind.Add(new vendorCategorySlotPanel
        {
            mainVendorCategorySlotPanelInfo =
            {
                button = press, categoryNameText = kind.GetBelow<Label>(inactiveToo: true), pressedIcon = kind.Get<TabMark>().Mark
            }
        });
        return kind;
    }

    static SceneObject Line(vendorUISystem menu)
    {
        Choice line = new(hasMore: true, hasBelow: true);
        line.Press.Clicked = new() { { menu.getObjectPressedButton, line.Press } };
        line.Line.Add(new vendorObjectSlotPanel
        {
            mainVendorObjectSlotPanelInfo =
            {
                button = line.Press, objectNameText = line.Name, objectAmountAvailableText = line.More, objectPriceText = line.End,
                objectLevelText = line.Below, pressedIcon = line.Mark
            }
        });
        line.Line.Add(new GoodsLine { shop = menu, press = line.Press, mark = line.Mark });
        return line.Line;
    }
}

/// <summary>Whoever walks over the lines by keys sees what each is about.</summary>
public class GoodsLine : Behaviour
{
    public vendorUISystem shop;
    public Button press;
    public SceneObject mark;

    protected override void OnFrame()
    {
        if (!mark.Active && press.IsReachedByKeys) shop.getObjectPressedButton(press);
    }
}

/// <summary>Shows a player what he could sell, or tells him that he has nothing; and how much he has and carries already.</summary>
public class OwnGoods : Behaviour
{
    /// <summary>Seconds after a sale in which nobody means to buy: once the last thing is gone, one button lies where the other was.</summary>
    const float Hasty = .7f;

    public vendorUISystem shop;
    public Notice said;
    public inventoryWeightManager load;
    public Label told;

    float sold = -Hasty;

    protected override void OnFrame()
    {
        told.Text = shop.currentInventoryObject is not { } thing ? "" : string.Create(CultureInfo.InvariantCulture,
            $"Weighs <b>{thing.weight:0.##} kg</b>     You have <b>{Has(thing)}</b>     You carry <b>{Load}</b>");
    }

    public void Sold() => sold = Time.RealNow;

    public void Buy()
    {
        if (Time.RealNow > sold + Hasty) shop.confirmBuyObject();
    }

    int Has(inventoryInfo thing) => Math.Max(0, shop.playerInventoryManager.getInventoryObjectAmountByName(thing.Name));
    string Load => load.totalInventoryWeightText.Text;

    /// <summary>What was said was about something else.</summary>
    public void Forget() => said.label.Text = "";

    public void Show()
    {
        shop.setSellMode();
        if (!shop.sellingObjects || shop.vendorInventoryList.Count == 0) said.SayFailed("You have nothing to sell.");
    }
}
