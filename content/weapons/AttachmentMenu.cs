/*
 * Builds in code the objects that the attachment menu is made of. Make hands the
 * weaponsAttachmentUIManager four templates: the whole screen with its Done button, the board for
 * one place on a gun, a single choice, and the panel that explains a choice. Screen, Place and
 * Slot build the first three, and Place uses Slot again for its choice of nothing. The managers
 * point at the very objects that hang in the tree, so one replaced there must be replaced in both.
 * PictureByName later fills in a choice's picture from its label.
 */
namespace HollowHunt;

/// <summary>What a player chooses the attachments of his gun from: for each place on it a board with pictures, and a line to where they go.</summary>
public static class AttachmentMenu
{
    const float Tile = 118, High = 124, Gap = 8, Margin = 12;
    /// <summary>
    /// The explaining panel gets a canvas of its own one higher, 21, so that the boards don't cover
    /// it.
    /// </summary>
    const int Order = 20;

    /// <summary>Belongs among the player's parts.</summary>
    public static SceneObject Make(playerComponentsManager character)
    {
        var weapons = character.mainPlayerWeaponsManager;
        // Pausing the game closes the menu through the same call that the Done button makes.
        character.mainPauseManager.ingameMenuInfoList.Add(
            new() { Name = "Player Weapons Manager", closeMenuIfGamePaused = true, closeMenuEvent = new() { weapons.editWeaponAttachments } });

        Label about = new() { Font = Look.Texts, Size = Look.SmallSize, Color = Look.Bone, TakesPointer = false };
        // The panel sizes itself to its text plus 18 at the sides and 8 above and below. Its board
        // is ignored by the layout, or it would stand in the row beside the text instead of behind
        // it.
        weaponsAttachmentUIManager parts = new()
        {
            weaponAttachmentsMenu = Screen(weapons), attachmentInfoGameObject = Place(weapons), attachmentSlotGameObject = Slot(weapons, new()),
            attachmentHoverInfoText = about, attachmentHoverInfoPanelGameObject = new("About it")
            {
                new Pane(), new Row { Left = 18, Right = 18, Top = 8, Bottom = 8 }, new FitContent(),
                new SceneObject("Board")
                {
                    Pane.Fill(), new LayoutSize { IgnoredByLayout = true },
                    new Image { Color = Look.Soot.WithAlpha(.92f), Radius = Look.Radius, TakesPointer = false }
                },
                new SceneObject("Text") { new Pane(), about },
            },
        };
        about.Wraps = false;
        SceneObject[] templates = [parts.weaponAttachmentsMenu, parts.attachmentInfoGameObject, parts.attachmentSlotGameObject,
            parts.attachmentHoverInfoPanelGameObject];
        // They are switched off before they hang in a canvas, so none shows up until something
        // turns it on.
        foreach (var template in templates) template.Active = false;
        return new("Attachments")
        {
            parts,
            new SceneObject("Menu")
            {
                new Canvas { Order = Order }, parts.weaponAttachmentsMenu, parts.attachmentInfoGameObject, parts.attachmentSlotGameObject
            },
            new SceneObject("Above the menu") { new Canvas { Order = Order + 1 }, parts.attachmentHoverInfoPanelGameObject },
        };
    }

    static SceneObject Screen(playerWeaponsManager weapons)
    {
        var done = Pieces.MainButton("Done", weapons.editWeaponAttachments);
        // Anchors and pivot all sit in the lower right corner, so the button stays 44 from the
        // right edge and 40 from the bottom at any screen size.
        done.Get<Pane>().AnchorMin = done.Get<Pane>().AnchorMax = done.Get<Pane>().Pivot = new(1, 0);
        (done.Get<Pane>().AnchoredPosition, done.Get<Pane>().Size) = (new(-44, 40), new(200, 60));
        // The shades take the upper and the lower 40 percent and fade towards the middle, so the
        // fifth between them stays clear. They take no pointer and so don't catch clicks.
        return new("Attachments of a gun")
        {
            Pane.Fill(),
            // the gun stands out from whatever is behind it
            new SceneObject("Shade above")
            {
                new Pane { AnchorMin = new(0, .6f), AnchorMax = Vector2.One, Size = default },
                new Image { Color = Look.Soot.WithAlpha(.6f), FadesTo = Direction.Down, TakesPointer = false }
            },
            new SceneObject("Shade below")
            {
                new Pane { AnchorMin = default, AnchorMax = new(1, .4f), Size = default },
                new Image { Color = Look.Soot.WithAlpha(.6f), FadesTo = Direction.Up, TakesPointer = false }
            },
            done,
        };
    }

    static SceneObject Place(playerWeaponsManager weapons)
    {
        Pane box = new();
        Label number = new() { Font = Look.Texts, Size = Look.SmallSize * .8f, Bold = true, Color = Look.Bone, TakesPointer = false };
        Label name = new()
        {
            Font = Look.Texts, Size = Look.SmallSize * .9f, Capitals = true, Spacing = .1f, Color = Look.Ash, Align = Align.Left,
            Wraps = false, TakesPointer = false
        };
        attachmentSlot none = new();
        // Slot fills in the parts of none, so it has to run before the two statements below that
        // use them.
        SceneObject slots = new("Slots") { new Pane(), new Grid { Cell = new(Tile, High), Gap = new(Gap) }, new FitContent(), Slot(weapons, none) };
        none.attachmentNameText.Text = "Nothing";
        // A ring in place of a picture: as long as no thing is called Nothing, PictureByName
        // switches its own image off here.
        none.slotButton.SceneObject.Add(new SceneObject("Empty")
        {
            Pane.At(Align.Center, 0, 16, 34, 34), new Image { Color = Look.Ash.WithAlpha(.45f), Radius = 99, Line = 2.5f, TakesPointer = false }
        });
        SceneObject dot = new("Dot")
        {
            Pane.At(Align.Center, 12, 12), new LayoutSize { IgnoredByLayout = true }, new Image { Color = Look.Ember, Radius = 99, TakesPointer = false }
        };
        // Has no size of its own. The stroke hangs from its upper end, so stretching it moves only
        // the far end and the near one stays at the line's origin.
        SceneObject line = new("Line")
        {
            Pane.At(Align.Center, 0, 0), new LayoutSize { IgnoredByLayout = true },
            // a unit long; the menu stretches it
            new SceneObject("Stroke")
            {
                new Pane { Pivot = new(.5f, 1), Size = new(3, 1) }, new Image { Color = Look.Ember.WithAlpha(.8f), TakesPointer = false }
            },
        };
        // Head and slots are the only children that the column stacks; line, Board, Edge and dot
        // are ignored by it. The box therefore grows with its slots, and Board and Edge, which
        // fill it, follow.
        return new("Place")
        {
            new attachmentIconInfo
            {
                attachmentIconManager = new()
                {
                    iconRectTransform = box, attachmentNumberText = number, attachmentNameText = name, attachmentContent = slots.Transform,
                    notAttachmentButton = none, attachmentPointTransform = dot.Transform, attachmentLineTransform = line.Transform,
                },
            },
            box, new Column { Margin = Margin, Gap = Gap }, new FitContent(), line,
            new SceneObject("Board")
            {
                Pane.Fill(), new LayoutSize { IgnoredByLayout = true }, new Image { Color = Look.Board.WithAlpha(.88f), Radius = Look.Radius }
            },
            new SceneObject("Edge")
            {
                Pane.Fill(), new LayoutSize { IgnoredByLayout = true },
                new Image { Color = Look.Hairline, Radius = Look.Radius, Line = 1, TakesPointer = false }
            },
            new SceneObject("Head")
            {
                Pane.At(Align.Center, 200, 28),
                new SceneObject("Key")
                {
                    Pane.At(Align.Left, 28, 28), new Image { Color = Look.Bone.WithAlpha(.5f), Radius = 5, Line = 1.5f, TakesPointer = false },
                    new SceneObject("Number") { Pane.Fill(), number }
                },
                new SceneObject("Name") { Pane.Fill(left: 40), name },
            },
            slots, dot,
        };
    }

    /// <param name="slot">Gets to know its parts.</param>
    static SceneObject Slot(playerWeaponsManager weapons, attachmentSlot slot)
    {
        Image face = new() { Color = Look.Bone.WithAlpha(.1f), Radius = Look.Radius };
        // Lies over the face but takes no pointer, so that the button beneath still gets hovers
        // and clicks. It starts unseen and is handed to the button as its highlight.
        CanvasGroup lit = new() { Opacity = 0, TakesPointer = false };
        slot.slotButton = new() { Target = face, Hovered = new(1, 1, 1, 2.2f), Held = new(1, .6f, .5f, 2), FadeTime = Look.Quick, Highlight = lit };
        // The button passes itself along, since one handler serves all slots and must tell which
        // was pressed.
        slot.slotButton.Clicked.Add(weapons.checkPressedAttachmentButton, slot.slotButton);
        slot.attachmentNameText = new() { Font = Look.Texts, Size = Look.SmallSize * .78f, LeastSize = 11, Color = Look.Bone, TakesPointer = false };
        slot.attachmentSelectedIcon = new("Chosen")
        {
            Pane.Fill(), new Image { Color = Look.Ember, Radius = Look.Radius, Line = 2, TakesPointer = false },
            new SceneObject("Glow") { Pane.Fill(), new Image { Color = Look.Ember.WithAlpha(.28f), FadesTo = Direction.Up, TakesPointer = false } },
        };
        // A point without size, 46 below the lower edge, that marks where the explaining panel is
        // to go.
        SceneObject tip = new("Where it is explained") { Pane.At(Align.Bottom, 0, -46, 0, 0) };
        slot.attachmentHoverInfoPanelPosition = tip.Transform;
        Image picture = new() { KeepsAspect = true, TakesPointer = false };
        // The picture leaves 36 free at the bottom, the height of the name's strip; change both
        // together.
        return new("Slot")
        {
            Pane.At(Align.Center, Tile, High), face, slot.slotButton, new attachmentSlotInfo { attachmentSlotManager = slot }, slot.attachmentSelectedIcon,
            new SceneObject("Lit")
            {
                Pane.Fill(), lit, new SceneObject("Edge") { Pane.Fill(), new Image { Color = Look.Bone, Radius = Look.Radius, Line = 2 } }
            },
            new SceneObject("Picture") { Pane.Fill(8, 4, 8, 36), picture, new PictureByName { Named = slot.attachmentNameText, Shown = picture } },
            new SceneObject("Name")
            {
                new Pane { AnchorMin = default, AnchorMax = new(1, 0), Pivot = new(.5f, 0), Size = new(-8, 36), AnchoredPosition = new(0, 2) },
                slot.attachmentNameText
            },
            tip,
        };
    }
}

/// <summary>Shows the thing that a label names.</summary>
public class PictureByName : Behaviour
{
    public Label Named;
    public Image Shown;

    /// <summary>
    /// Looks once, at the start: the label must have its text by then, and later changes aren't
    /// followed.
    /// </summary>
    protected override void OnStart()
    {
        var thing = Array.Find(Things.All, thing => thing.Name == Named.Text);
        Shown.Enabled = thing != null;
        if (thing != null) Shown.Texture = Photographs.Of(thing);
    }
}
