/*
 * Builds the menu in which a character's body, face, hair and clothes are changed, and keeps its
 * marks true to what is worn. Make creates the characterAspectCustomizationUISystem, fills it with
 * pages and options through local functions, and registers it with the pause manager. A slider,
 * chip or swatch reports to that system, which finds the matching option by its object and works
 * on the shared characterCustomizationManager. Opening calls Begin, closing calls End, and
 * selecting a page calls ShowChosen.
 */
using static Qorvel.characterAspectCustomizationUISystem;

namespace HollowHunt;

/// <summary>What one sees before a mirror: oneself, and beside that all that can be changed.</summary>
public class LooksMenu : Behaviour
{
    /// <summary>
    /// Used both as the panel's name and in the pause manager's list, so that the menu can be found
    /// under one name. It hides the inherited Name.
    /// </summary>
    public new const string Name = "Character Aspect Customization Menu";
    const int Order = 32;
    const float Wide = Page.List, Chip = 46;

    public characterAspectCustomizationUISystem menu;
    public menuPause pause;
    /// <summary>What can be used around doesn't matter meanwhile.</summary>
    public Canvas hints;

    /// <summary>Who was turned with his back to a glass, and how he and his view were turned before.</summary>
    public (playerController Who, Quaternion Body, Quaternion View)? turnsBack;

    /// <summary>
    /// The order counts: the two All lists must exist before the pages are made, and
    /// menuPanelObject before the finished object is put together.
    /// </summary>
    public static SceneObject Make(playerComponentsManager character, characterCustomizationManager looks)
    {
        characterAspectCustomizationUISystem menu = new()
        {
            menuPanelName = Name, currentCharacterCustomizationManager = looks, mainCharacterTransform = looks.Transform, characterRotationSpeed = 350,
            mainCharacterAspectCustomizationTemplateData = new(), useEventsOnOpenClostMenu = true,
        };
        // Without an icon button there are no hints, and ShowHints then does nothing.
        LooksMenu own = new() { menu = menu, hints = character.mainUsingDevicesSystem.iconButton?.GetAbove<Canvas>() };
        menu.eventOnOpenMenu.Add(own.Begin);
        menu.eventOnCloseMenu.Add(own.End);
        TurnsByStick stick = new() { turns = { menu.inputSetRotationInputActive } };
        // Options and pages each go into a single category, which the rest of the class reads as
        // entry 0.
        menu.characterCustomizationTypeButtonInfoList.Add(new() { Name = "All" });
        menu.panelCategoryInfoList.Add(new() { Name = "All" });

        List<SceneObject> tabs = [];
        SceneObject pages = Page.Wide(new("Pages") { new Pane(), new Crossing() });
        // The offset is where the camera stands for this page, turned by 180 degrees to look back
        // at him: about two metres off for build and clothes, much nearer for face and hair. The
        // rows are made before Kind runs, so their options are registered ahead of the page.
        Kind("Build", new(.85f, .98f, 2.05f), false,
            [.. Physique.Shapes.Select(Slide), Pieces.Text("Skin", Look.SmallSize), Swatches("Skin", BareBody.Skin, BareBody.Dyes)]);
        Kind("Face", new(.27f, 1.62f, .66f), true, [.. BareBody.Face.Select(Slide)]);
        Kind("Hair", new(.29f, 1.62f, .72f), true, [.. Chips("Hair"), .. Chips("Beard"), Swatches("Hair", new(.1f, .07f, .05f), Hair.Dyes)]);
        Kind("Clothes", new(.85f, .98f, 2.05f), false, [.. Chips("Top"), Swatches("Top", new(.33f, .27f, .18f), Attire.TopDyes), .. Chips("Trousers"),
            Swatches("Trousers", new(.16f, .19f, .25f), Attire.TrousersDyes), .. Chips("Shoes"), .. Chips("Gloves"), .. Chips("Hat")]);

        // whoever holds the mouse beside the choices turns himself
        var turned = Page.Wide(new("Turned")
        {
            new Pane(), new Image { Color = Color.Clear }, new PointerEvents { Pressed = { own.Hold }, Released = { own.LetGo } }
        });
        menu.menuPanelObject = new Page("Looks") { ShowsWorld = true, Tabs = tabs, Choices = [pages], Chosen = [turned] }.For(character);
        character.mainPauseManager.ingameMenuInfoList.Add(
            new() { Name = Name, closeMenuIfGamePaused = true, mainIngameMenuPanel = menu, mainIngameMenuPanelAssigned = true });
        return new("Before the Mirror") { new Canvas { Order = Order }, menu, own, stick, menu.menuPanelObject.Audible(rustles: true) };

        // Makes a page and its tab and registers the pair. The click passes the tab along, and as
        // panelButton the same tab identifies the page to open.
        void Kind(string name, Vector3 from, bool bareHead, SceneObject[] rows)
        {
            SceneObject page = new(name) { Pane.Fill(), new Column { Gap = 4 }, rows }, tab = Page.Tab(name);
            // Pages start hidden; otherwise all of them would lie on top of one another until one
            // is selected.
            page.Active = false;
            tab.Get<Button>().Clicked = new() { { menu.openPanelInfo, tab } };
            tabs.Add(tab);
            pages.Add(page);
            // Selecting a page first covers or bares the head, then sets the marks. Face and Hair
            // bare it, so that a hat doesn't hide what is being changed.
            menu.panelCategoryInfoList[0].panelInfoList.Add(new()
            {
                Name = name, panelButton = tab, panelObject = page, setCameraPositionOnPanel = true, cameraPositionOffset = from,
                cameraEulerOffset = new(0, 180, 0),
                useEventsOnSelectPanel = true, eventOnSelectPanel = new() { { looks.enableOrDisableHeadTemporaly, bareHead }, own.ShowChosen },
            });
        }

        // The row begins at 0 with a callback that does nothing, since its value is to be read
        // from the body's shape. The shape's name is both the option's name and the slider's, so
        // it has to exist on the body.
        SceneObject Slide(string shape)
        {
            var row = Pieces.SliderRow(shape, 0, own.Nothing);
            row.Get<Slider>().Changed.Add(menu.checkButtonPressedWithoutCheckIfPreviouslyPressed, row);
            Option(new()
            {
                Name = shape, buttonObject = row, isSlider = true, sliderName = shape, setInitialValueFromBlendshape = true, canBePressedMultipleTimes = true
            });
            return row;
        }

        // one of each kind, or none
        SceneObject[] Chips(string category)
        {
            // The category must be one of those in ChangingBody.Choices, spelt the same.
            var choice = Array.Find(ChangingBody.Choices, c => c.Category == category).Choice;
            string[] names = [.. choice.Select(garment => garment.Name), "None"];
            // The grid has two columns, and the whole division rounds an odd count up. Six
            // garments and None make seven chips, so (7 + 1) / 2 = 4 rows of 52, a height of 208.
            SceneObject all = new(category)
            {
                Pane.At(Align.Center, Wide, (names.Length + 1) / 2 * (Chip + 6)), new Grid { Cell = new((Wide - 6) / 2, Chip), Gap = new(6) }
            };
            foreach (string name in names)
            {
                var chip = ChipOf(name);
                chip.Get<Toggle>().Changed.Add(menu.checkButtonPressedWithoutCheckIfPreviouslyPressed, chip);
                Option(new() { Name = name, buttonObject = chip, isToggle = true, toggleName = name, canBePressedMultipleTimes = true });
                all.Add(chip);
            }
            return [Pieces.Text(category, Look.SmallSize), all];
        }

        // Makes one swatch more than there are dyes. Index -1 stands for the undyed colour and
        // becomes number 0, so three dyes for Skin give Skin 0 to Skin 3.
        SceneObject Swatches(string what, Color first, Dye[] dyes)
        {
            SceneObject all = new("Colours") { Pane.At(Align.Center, Wide, Chip + 10), new Row { Gap = 10 } };
            for (int i = -1; i < dyes.Length; i++)
            {
                string name = $"{what} {i + 1}";
                var swatch = SwatchOf(i < 0 ? first : dyes[i].Color);
                swatch.Get<Button>().Clicked.Add(menu.checkButtonPressedWithoutCheckIfPreviouslyPressed, swatch);
                Option(new() { Name = name, buttonObject = swatch, canBePressedMultipleTimes = true });
                // The template bears the same name as the option above, which ties the swatch to
                // the weights it sets.
                menu.mainCharacterAspectCustomizationTemplateData.characterAspectCustomizationTemplateList.Add(new()
                {
                    Name = name,
                    characterCustomizationTypeInfoList = [new()
                    {
                        // A swatch sets its own dye to 100 and the others to 0, so dyes don't mix;
                        // for -1 no index matches and all become 0. With three dyes, i = 1 gives
                        // 0, 100, 0. The spread runs the query at once, which matters because the
                        // lambda holds the loop's variable: run later, it would see the final i
                        // and match nothing.
                        Name = what,
                        characterCustomizationInfoList = [.. dyes.Select((dye,
                            n) => new characterCustomizationInfo { Name = dye.Name, typeName = looks.blendShapesCategoryName, floatValue = n == i ? 100 : 0 })]
                    }],
                });
                all.Add(swatch);
            }
            return all;
        }

        void Option(characterCustomizationButtonInfo option) =>
            menu.characterCustomizationTypeButtonInfoList[0].characterCustomizationButtonInfoList.Add(option);
    }

    public void Hold() => menu.inputSetRotationInputActive(true);
    public void LetGo() => menu.inputSetRotationInputActive(false);
    /// <summary>
    /// Stands in where a slider row asks for a callback, as the menu listens to the slider itself.
    /// </summary>
    public void Nothing(float value) { }

    /// <summary>A gamepad begins at the tabs.</summary>
    public void Begin()
    {
        ShowHints(false);
        // The first tab is selected for a gamepad, which has no pointer to begin with.
        Qorvel_Utils.setSelectedGameObjectOnUI(false, pause.isUsingGamepad(), menu.panelCategoryInfoList[0].panelInfoList[0].panelButton, false);
    }

    public void End()
    {
        ShowHints(true);
        // Without a remembered turn there is nothing to put back, and he stays as he was turned in
        // the menu.
        if (turnsBack is not ({ } who, var body, var view)) return;

        // Forgotten before it is used, so that closing again later doesn't turn him to an old
        // direction.
        turnsBack = null;
        // The body goes first, so that turning it can't carry along a view that has already been
        // put back.
        who.Transform.Rotation = body;
        if (who.playerCameraTransform is { } eyes) eyes.Rotation = view;
    }

    void ShowHints(bool state)
    {
        if (hints != null) hints.Enabled = state;
    }

    /// <summary>The marks stand at the open page and at what is worn.</summary>
    public void ShowChosen()
    {
        // When no page is current yet, the tabs are left as they are.
        if (menu.panelCategoryInfoList[0].panelInfoList.Find(static panel => panel.isCurrentPanel) is { } open) Page.Open(open.panelButton);
        var chosen = menu.currentCharacterCustomizationManager.currentAccessoriesList;
        // Chips of one kind share a grid as their parent, so grouping by parent gives one group
        // for hair, one for beard and so on. Sliders and swatches are left out.
        foreach (var options in menu.characterCustomizationTypeButtonInfoList[0].characterCustomizationButtonInfoList.Where(o => o.isToggle)
            .GroupBy(o => o.buttonObject.Transform.Parent))
        {
            bool any = options.Any(o => chosen.Contains(o.toggleName));
            // If nothing of the group is worn, None gets the mark. The toggles are set quietly
            // because a raised Changed would go to the menu as if the player had pressed each
            // chip.
            foreach (var option in options)
                option.buttonObject.Get<Toggle>().SetQuietly(any ? chosen.Contains(option.toggleName) : option.toggleName == "None");
        }
    }

    static SceneObject ChipOf(string text)
    {
        // The same image is the toggle's mark and a child of the chip; the toggle needs the
        // reference, and the child makes it visible as a frame.
        Image mark = new() { Color = Look.Ember, Radius = Look.Radius, Line = 2, TakesPointer = false };
        return new("Chip " + text)
        {
            new Pane(), new Image { Color = Look.Bone.WithAlpha(.08f), Radius = Look.Radius },
            new Toggle { OneOfMany = true, Mark = mark, Hovered = new(3, 1.8f, 1.3f), FadeTime = Look.Quick },
            new SceneObject("Text")
            {
                Pane.Fill(12, 0, 12, 0),
                new Label { Text = text, Font = Look.Texts, Size = Look.SmallSize, LeastSize = 14, Color = Look.Bone, Wraps = false, TakesPointer = false }
            },
            new SceneObject("Mark") { Pane.Fill(), mark },
        };
    }

    static SceneObject SwatchOf(Color color)
    {
        // Starts unseen and is handed to the button as its highlight. Its pane reaches 4 beyond
        // the swatch on all sides, so the ring lies around the colour and doesn't cover it.
        CanvasGroup near = new() { Opacity = 0, TakesPointer = false };
        return new("Swatch")
        {
            Pane.At(Align.Center, Chip, Chip), new Image { Color = color, Radius = 99 }, new Button { Highlight = near, FadeTime = Look.Quick },
            new SceneObject("Edge") { Pane.Fill(), new Image { Color = Look.Bone.WithAlpha(.3f), Radius = 99, Line = 1.5f, TakesPointer = false } },
            new SceneObject("Near")
            {
                Pane.Fill(-4, -4, -4, -4), near,
                new SceneObject("Ring") { Pane.Fill(), new Image { Color = Look.Bone, Radius = 99, Line = 3, TakesPointer = false } }
            },
        };
    }
}
