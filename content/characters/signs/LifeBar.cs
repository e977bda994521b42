namespace HollowHunt;

/// <summary>Tells how much life somebody has left.</summary>
public static class LifeBar
{
    /// <summary>Of those who fight for one.</summary>
    public static readonly Color Friendly = new(.3f, .62f, .95f);

    /// <summary>Shows over somebody's head how he is, and what he loses.</summary>
    public static void Show(SceneObject character, string name)
    {
        Show(character, name, character.Get<Animator>().Skeleton.Tip(Bone.Head).Y + .12f);
        character.Add(new KeepsBarOverHead());
    }

    /// <summary>Shows how something is that has no head.</summary>
    /// <param name="height">Metres from its foot to the bar.</param>
    public static void Show(SceneObject target, string name, float height)
    {
        var life = target.Get<health>();
        Slider slider = Make(Pane.At(Align.Center, 120, 7), out var bar);
        Label label = new() { Font = Look.Texts, Size = 18, Color = Look.Bone, TakesPointer = false };
        bar.Add(new SceneObject("Name") { Pane.At(Align.Top, 0, -26, 300, 24), label });
        var left = slider.Bar.SceneObject.Get<Image>();
        bar.Add(new AIHealtSliderInfo { healthSlider = slider, nameText = label, sliderBackground = left });
        bar.Add(new ShowsChanges { amount = slider, left = left });
        life.settings = new()
        {
            enemyHealthSlider = bar, enemyName = name, allyName = name, nameTextColor = Look.Bone, enemySliderColor = Look.Ember,
            allySliderColor = Friendly, sliderOffset = new(0, height, 0)
        };
        target.Add(life.damageInScreenManager = new() { iconOffset = new(0, height * .9f, 0) });
    }

    /// <summary>Has somebody see how those are who have a bar, and each blow as a number. What he sees belongs on a canvas of his.</summary>
    public static SceneObject Watch(SceneObject who)
    {
        SceneObject panel = new("Over Others") { Pane.Fill() };
        Label number = new() { Font = Look.Texts, Size = Look.TextSize, Bold = true, TakesPointer = false };
        who.Add(new playerHealthBarManagementSystem
        {
            healtSlidersParent = panel.Transform, layer = GameLayers.Ground, layerForFBA = GameLayers.Ground, layerForFirstPerson = GameLayers.Ground,
            distanceToShowSlider = 25, showSliderFirstTimeMode = 1, fullSizeDistance = 5, smallestSize = .45f, showNameOfNearestOnly = true,
        });
        who.Add(new playerDamageOnScreenInfoSystem
        {
            damageNumberParent = panel.Transform, damageNumberTargetParent = new("Hurt") { new Pane() },
            damageNumberText = new("Number") { new Pane { Size = new(120, 40) }, number, new FadesOut { after = .4f, seconds = .5f } },
            damageColor = Look.Ember, healColor = new(.5f, .8f, .45f), movementSpeed = 70, movementAmount = 64, downMovementAmount = 0,
            maxRadiusToInstantiate = 22, joinWithin = .35f, shareOfOthers = .6f,
        });
        return panel;
    }

    /// <summary>A line that shrinks, beside the one for his life.</summary>
    public static SceneObject Thin(Pane place, Color color, out Image left)
    {
        left = new() { Color = color, Fill = ImageFill.FromLeft, Radius = 4, TakesPointer = false };
        return new("Thin Bar")
        {
            place, new Image { Color = Look.Soot.WithAlpha(.7f), Radius = 4, TakesPointer = false }, new SceneObject("Left") { Pane.Fill(), left }
        };
    }

    public static Slider Make(Pane place, out SceneObject whole)
    {
        Pane filled = new() { AnchorMin = Vector2.Zero, AnchorMax = Vector2.One, Size = default };
        Slider slider = new() { Bar = filled, Interactable = false };
        whole = new("Bar")
        {
            place, slider, new Image { Color = Look.Soot.WithAlpha(.7f), Radius = 4, TakesPointer = false },
            new SceneObject("Filled") { filled, new Image { Color = Look.Ember, Radius = 4, TakesPointer = false } },
        };
        return slider;
    }
}

/// <summary>The bar follows a head that ducks, leans or lies.</summary>
public class KeepsBarOverHead : Behaviour
{
    /// <summary>Metres from the neck's end to the bar, and by which it is moved at the least.</summary>
    const float Over = .36f, Least = .04f;

    Transform head;
    Vector3 shown;

    protected override void OnStart() => head = Get<Animator>().GetBone(Bone.Head);

    protected override void OnAfterFrame()
    {
        var place = head.Position - Transform.Position + Vector3.Up * Over;
        if (Vector3.Distance(place, shown) < Least) return;

        shown += (place - shown) * Maths.Approach(8, Time.FrameTime);
        Get<health>().updateSliderOffset(shown);
    }
}

/// <summary>A bar that is seen only for a while after it has changed.</summary>
public class ShowsChanges : Behaviour
{
    /// <summary>Seconds.</summary>
    const float Stays = 4, Fades = .8f;

    /// <summary>How much of a friend's bar is there all the time.</summary>
    const float OfFriend = .5f;

    public Slider amount;
    public Image left;

    CanvasGroup group;
    float shown, changedAt = -Stays - Fades;

    protected override void OnCreate()
    {
        shown = amount.Value;
        SceneObject.Add(group = new() { Opacity = 0, TakesPointer = false });
    }

    protected override void OnFrame()
    {
        // how much he had at first is no news
        if (amount.Value != shown && shown > 0) changedAt = Time.Now;
        shown = amount.Value;
        group.Opacity = Math.Clamp(1 - (Time.Now - changedAt - Stays) / Fades, left.Color == LifeBar.Friendly ? OfFriend : 0, 1);
    }
}
