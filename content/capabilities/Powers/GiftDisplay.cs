/*
 * Builds what a character sees of his powers on the screen and hands the pieces to the systems
 * that drive them. Make writes icons, labels and the energy bar into otherPowers and
 * playerAbilitiesUISystem, which keep them up to date from then on, and returns the finished tree.
 * The small behaviours below live in that tree. Refusal is called through the refusal events of
 * both systems, while ChosenGift and Endings look at those systems each frame and find out for
 * themselves what has changed.
 */
using static Qorvel.playerAbilitiesUISystem;

namespace HollowHunt;

/// <summary>What somebody sees of his powers while he has them at hand: energy, which one he fires, and which abilities his keys use.</summary>
static class GiftDisplay
{
    /// <summary>Of energy, wherever it is seen.</summary>
    public static readonly Color Energy = new(.52f, .7f, 1);

    const float Large = 92, Small = 50;

    /// <summary>
    /// The character's systems have to exist already, since this writes into their fields and adds
    /// to their events. A second call for the same character would add its icons and listeners to
    /// those of the first.
    /// </summary>
    public static SceneObject Make(playerComponentsManager character)
    {
        var (powers, abilities) = (character.mainOtherPowers, character.mainPlayerAbilitiesSystem.mainPlayerAbilitiesUISystem);
        Slider energy = LifeBar.Make(Pane.At(Align.BottomLeft, 44, 62, 360, 7), out var bar);
        energy.Bar.SceneObject.Get<Image>().Color = Energy;
        powers.settings.powerBar = energy;

        Image power = new() { KeepsAspect = true, Color = Look.Bone, TakesPointer = false };
        // One and the same image is given to the powers and put into the icon further down, so a
        // picture set there shows here.
        powers.shootsettings.selectedPowerHud = power;
        abilities.useCurrentAbilityIcon = true;
        abilities.abilityInputName = Powers.UseAbility;
        abilities.currentAbilityInputText = Key();
        abilities.currentAbilityIcon = Place("Ability", Align.BottomRight, 156, 40, Large, default);
        abilities.currentAbilityIcon.dpadIconGameObject.Add(new SceneObject("Key") { Pane.At(Align.Top, 0, -32, 90, 28), abilities.currentAbilityInputText });

        abilities.currentAbilityIcon.dpadIconGameObject.Add(Touched(character.mainPauseManager,
            new() { { abilities.setTouchingMenuPanelState, true } }, new()));
        // The order counts: up, right, down and left become 0 to 3, and those numbers choose both
        // the key and the ability.
        var cross = ((dpadDirection Way, float X, float Y)[])
            [(dpadDirection.up, 0, 44), (dpadDirection.right, 44, 0), (dpadDirection.down, 0, -44), (dpadDirection.left, -44, 0)];
        SceneObject atHand = abilities.dpadPanel = new("At hand") { Pane.At(Align.BottomRight, 272, 30, 140, 140) };
        foreach (var (way, x, y) in cross)
        {
            var place = Place($"{way}", Align.Center, x, y, Small, way);
            // Read before this place is added, so it is the index that the place is about to get.
            // The key's letter and the touch event both use it, and all three must agree.
            int index = abilities.dpadIconInfoList.Count;
            // at its outer side, and with a gamepad the cross tells by itself
            var key = Key();
            key.Size = 17;
            // For the right-hand place 44 * .8 puts the letter's middle 35.2 from the centre,
            // while the icon ends at 25.
            SceneObject letter = new("Key") { Pane.At(Align.Center, x * .8f, y * .8f, 30, 22), key };
            place.dpadIconGameObject.Add(letter);
            // The watcher lies beside the letter and not on it. A behaviour on the object that it
            // hides would be hidden too, and could not bring it back.
            place.dpadIconGameObject.Add(new SceneObject("Keys alone")
            {
                new KeysNow { player = character.mainPlayerInputManager, actions = [Powers.AtHand[index]], letter = key },
                new ShownWhile { what = letter, condition = static () => !Input.GamepadInHand }
            });
            place.dpadIconGameObject.Add(Touched(character.mainPauseManager,
                new() { { abilities.inputTouchPressDown, index } }, new() { abilities.inputTouchPressUp }));
            abilities.dpadIconInfoList.Add(place);
            atHand.Add(place.dpadIconGameObject);
        }

        var aim = Reticle.Cross.Make();
        powers.settings.cursor = new("Aim") { Pane.At(Align.Center, 0, 0), aim };
        // The dot's condition asks for this, so the dot and the aiming cross are not seen
        // together.
        powers.settings.cursor.Active = false;
        // where a shot would go, before anybody has aimed
        SceneObject dot = new("Dot")
        {
            Pane.At(Align.Center, 11, 11), new Image { Color = Look.Soot.WithAlpha(.45f), Radius = 99, TakesPointer = false },
            new SceneObject("Light") { Pane.Fill(2, 2, 2, 2), new Image { Color = Look.Bone.WithAlpha(.85f), Radius = 99, TakesPointer = false } }
        };
        // A touch here is told to the powers and to their manager, where that of an ability goes
        // to the abilities' display alone.
        SceneObject powerIcon = new("Power")
        {
            Pane.At(Align.BottomRight, 44, 40, Large, Large), Disc(), Edge(Look.Ember),
            new SceneObject("Sign") { Pane.Fill(18, 18, 18, 18), power },
            Touched(character.mainPauseManager,
                new() { { powers.setTouchingMenuPanelState, true }, { powers.powersManager.setTouchingMenuPanelState, true } }, new())
        };
        var fires = Key();
        powerIcon.Add(new SceneObject("Key")
        {
            Pane.At(Align.Top, 0, -32, 130, 28), fires, new KeysNow { player = character.mainPlayerInputManager, actions = [Powers.UsePower], letter = fires }
        });
        Label chosen = new() { Font = Look.Texts, Size = Look.SmallSize, Color = Look.Bone, Ground = Look.Ground, Align = Align.BottomRight };
        chosen.TakesPointer = false;
        // The watcher of the dot sits on the panel, for the same reason as with the letters of the
        // cross.
        powers.powersInfoPanel = new("Powers at hand")
        {
            Pane.Fill(), new CanvasGroup(), new OutOfVehicles { who = character.mainPlayerController },
            new ShownWhile { what = dot, condition = () => !powers.settings.cursor.Active && !character.mainPlayerController.playerMenuActive }, dot,
            bar, atHand, abilities.currentAbilityIcon.dpadIconGameObject,
            powerIcon, new Endings { abilities = character.mainPlayerAbilitiesSystem },
            new SceneObject("Chosen")
            {
                Pane.At(Align.BottomRight, 44, 204, 620, 70), new CanvasGroup { Opacity = 0, TakesPointer = false }, chosen,
                new ChosenGift { abilities = character.mainPlayerAbilitiesSystem, powers = powers, words = chosen }
            },
        };
        // Hidden until something shows it, and the behaviours within wait as long.
        powers.powersInfoPanel.Active = false;

        var mine = GiftWords.Tip(character, MineHint.Safe, Powers.UseAbility);
        MineHint lies = new() { mines = character.SceneObject.Get<manualDetonationMineSystem>(), hint = mine };
        Label words = new() { Font = Look.Texts, Size = Look.TextSize, Color = Look.Bone, Ground = Look.Ground, TakesPointer = false };
        CanvasGroup group = new() { Opacity = 0, TakesPointer = false };
        // Takes the panes of the two icons made above, so it cannot come earlier.
        Refusal refusal = new()
        {
            words = words, group = group, ofAbility = abilities.currentAbilityIcon.dpadIconGameObject.Get<Pane>(), ofPower = powerIcon.Get<Pane>()
        };
        character.mainPlayerAbilitiesSystem.eventOnRefused.Add(refusal.SayOfAbility);
        powers.eventOnRefused.Add(refusal.SayOfPower);
        // The cursor, the hint about mines and the refusal lie beside the panel and not in it, so
        // they can be seen while the panel is hidden.
        return new("Powers")
        {
            new Canvas { Order = -1 }, powers.powersInfoPanel, powers.settings.cursor, lies, mine,
            new SceneObject("Refusal") { Pane.At(Align.Bottom, 0, 200, 900, 44), group, refusal, new SceneObject("Words") { Pane.Fill(), words } },
        };
    }

    /// <summary>Fingers hold it to open a wheel, wipe over it or press it; the mouse goes through.</summary>
    static SceneObject Touched(menuPause menus, EventList pressed, EventList released)
    {
        // A clear image is still an area that can be pressed. It takes no pointer until
        // TouchedOnly allows it.
        Image face = new() { Color = Color.Clear, TakesPointer = false };
        return new("Touched")
        {
            Pane.Fill(), face, new PointerEvents { Pressed = pressed, Released = released }, new TouchedOnly { face = face, menus = menus }
        };
    }

    /// <summary>At a wheel none of it works, and the vehicle's own board lies there.</summary>
    sealed class OutOfVehicles : Behaviour
    {
        public playerController who;

        /// <summary>
        /// Only the opacity changes. If it switched its own object off, this would no longer run
        /// and could not show the panel again afterwards.
        /// </summary>
        protected override void OnFrame() => Get<CanvasGroup>().Opacity = who.driving ? 0 : 1;
    }

    static readonly Sigil circle = new Sigil().Arc(0, 0, .9f);

    static Label Key() => new() { Font = Look.Texts, Size = Look.SmallSize, Bold = true, Color = Look.Bone, TakesPointer = false };

    /// <summary>
    /// Made anew for each icon, since a component belongs to a single object.
    /// </summary>
    static Image Disc() => new() { Color = Look.Soot.WithAlpha(.62f), Radius = 99, TakesPointer = false };
    static SceneObject Edge(Color color) => new("Edge") { Pane.Fill(), new Image { Color = color, Radius = 99, Line = 2, TakesPointer = false } };

    /// <summary>The sign is pale, and fills with light as the ability comes back.</summary>
    static dpadIconInfo Place(string name, Align corner, float x, float y, float size, dpadDirection way)
    {
        // The margin grows with the icon: 18.4 at a size of 92, and 10 at 50.
        float inside = size * .2f;
        // Two images lie one upon the other: the pale one stays whole, and the bright one is
        // filled from below to show how much has come back.
        Image icon = new() { KeepsAspect = true, Color = Look.Bone, Fill = ImageFill.FromBottom, TakesPointer = false },
            behind = new() { KeepsAspect = true, Color = Look.Ash.WithAlpha(.3f), TakesPointer = false };
        // Empty until a time limit runs. Its margin of -4 lets it stand out round the disc.
        Image ring = new() { Texture = circle.Texture, Color = Look.Flame, Fill = ImageFill.CounterClockwise, FillAmount = 0, TakesPointer = false };
        SceneObject whole = new(name)
        {
            Pane.At(corner, x, y, size, size), Disc(), Edge(Look.Hairline), new SceneObject("Pale") { Pane.Fill(inside, inside, inside, inside), behind },
            new SceneObject("Sign") { Pane.Fill(inside, inside, inside, inside), icon }, new SceneObject("Left") { Pane.Fill(-4, -4, -4, -4), ring },
        };
        return new() { Name = name, currentDpadDirection = way, dpadIconGameObject = whole, icon = icon, backgroundIcon = behind, limitRing = ring };
    }
}

/// <summary>Is there for fingers alone.</summary>
public class TouchedOnly : Behaviour
{
    public Image face;
    public menuPause menus;

    /// <summary>
    /// Asked each frame, because one can change to touch and back while playing.
    /// </summary>
    protected override void OnFrame() => face.TakesPointer = menus.useTouchControls;
}

/// <summary>Tells in a word why nothing happened, with a shake of the head.</summary>
public class Refusal : Behaviour
{
    const float Stays = 1.4f, Fades = .3f, Shakes = .28f, Far = 9;

    static readonly Sound heard = new("refused", 3, i => Wave.Tone(.16f, 150 - 8 * i).Struck(.05f).With(Wave.Tone(.16f, 118).Struck(.06f), .9f, .07f)
        .With(Wave.Noise(.03f, 90 + i).Band(900, 2).Struck(.01f), .4f).Loud(-26).Samples);

    public Label words;
    public CanvasGroup group;
    /// <summary>The pictures of what can refuse.</summary>
    public Pane ofAbility, ofPower;

    Pane refuses;
    Vector2 place;
    /// <summary>
    /// Infinity stands for no refusal so far. OnFrame then leaves before it touches the pane, which
    /// is still null, and the first refusal is heard.
    /// </summary>
    float since = float.PositiveInfinity;

    public void SayOfAbility(string why) => Say(why, ofAbility);
    public void SayOfPower(string why) => Say(why, ofPower);

    void Say(string why, Pane who)
    {
        words.Text = why;
        // Refusals that follow within .28 seconds change the word and begin the shake anew, but
        // make no second sound.
        if (since > Shakes) Sounds.Play(heard);
        // The icon shaken last goes back first. Without this a refusal in the middle of a shake
        // would take the shifted place for the place of rest, and the icon would wander off. At
        // the first refusal there is none to put back.
        refuses?.AnchoredPosition = place;
        (refuses, place) = (who, who.AnchoredPosition);
        since = 0;
    }

    protected override void OnFrame()
    {
        // The frame that passes 1.7 seconds still runs to the end, so the opacity reaches 0 before
        // this stops the work.
        if (since > Stays + Fades) return;

        since += Time.RealFrameTime;
        // Full until 1.4 seconds, half at 1.55 and gone at 1.7.
        group.Opacity = Math.Clamp((Stays + Fades - since) / Fades, 0, 1);
        // Falls from 1 to 0 over the shake and is squared below: halfway, at .14 seconds, the
        // swing is at most 9 * .25 = 2.25. From .28 on it is 0, which leaves the icon exactly in
        // its place.
        float share = Math.Clamp(1 - since / Shakes, 0, 1);
        refuses.AnchoredPosition = place + new Vector2(MathF.Sin(since * 60) * Far * share * share, 0);
    }
}

/// <summary>Says what one has just chosen, what that does and what it costs.</summary>
public class ChosenGift : Behaviour
{
    const float Stays = 2, Fades = .3f;

    public playerAbilitiesSystem abilities;
    public otherPowers powers;
    public Label words;

    /// <summary>
    /// The names told last. They are null at first, so what is already chosen when the panel first
    /// appears is told as well.
    /// </summary>
    string ability, power;
    float until;

    protected override void OnFrame()
    {
        if (abilities.currentAbilityInfo is { } chosen && chosen.Name != ability) Say(ability = chosen.Name, chosen.abilityDescription);
        // Comes second, so if both have changed in one frame the power's words replace those of
        // the ability.
        if (powers.currentPower is { } fired && fired.Name != power) Say(power = fired.Name, GiftWords.OfPower(fired.Name));
        // The fading lies within the 2 seconds: full for 1.7, then down to 0 in the last .3.
        // Before anything has been said until is 0, and nothing is seen.
        Get<CanvasGroup>().Opacity = Math.Clamp((until - Time.RealNow) / Fades, 0, 1);
    }

    void Say(string name, string does) => (words.Text, until) = ($"<b>{name}</b><br>{does}", Time.RealNow + Stays);
}

/// <summary>Is heard shortly before something ends that one relies on.</summary>
public class Endings : Behaviour
{
    const float Before = 2;

    static readonly Sound heard = new("soon over", () => Wave.Tone(.5f, 740).Struck(.12f).With(Wave.Tone(.5f, 622).Struck(.16f), .9f, .14f).Loud(-25).Samples);

    public playerAbilitiesSystem abilities;

    bool told;

    protected override void OnFrame()
    {
        bool ends = false;
        // A limit that is not running, at 0, does not count; one with 1.9 seconds left does.
        foreach (var one in abilities.abilityInfoList) ends |= one.LimitLeft is > 0 and < Before;
        // Heard once, on the frame when the first limit falls below 2 seconds. Another that does
        // so while the first still runs out makes no sound of its own.
        if (ends && !told) Sounds.Play(heard);
        // Goes back to false when no limit is near its end, and so makes ready for the next
        // warning.
        told = ends;
    }
}
