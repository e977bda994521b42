/*
 * Builds a player's screen from templates, a bar and a number, and a monster straight ahead of the
 * camera, then reads what appears below the panel. The constructor runs the scene for a moment, so
 * that the monster's bar exists when a test begins. Tests change health or the view, let some
 * frames pass and look things up again through Shown, since bars and numbers come and go.
 */
namespace HollowHunt.Tests;

/// <summary>What a player's screen shows over others: their health, and the numbers of what they lose.</summary>
public class HudTests : SceneTest
{
    readonly SceneObject panel = new("Panel") { Pane.Fill() }, bar = new("Bar") { new Pane(), new Slider(), new Label() },
        number = new("Number") { new Pane(), new Label() };
    readonly playerHealthBarManagementSystem bars;
    readonly health life = new();
    readonly SceneObject monster;

    public HudTests()
    {
        // The bar and the number are patterns: what the tests look for are objects below the
        // panel, named after them or after their owner.
        bar.Add(new AIHealtSliderInfo { healthSlider = bar.Get<Slider>(), nameText = bar.Get<Label>() });
        bars = new() { healtSlidersParent = panel.Transform, layer = 1, showSliderFirstTimeMode = 2 };
        Add(new("Managers") { new healthBarManagementSystem(), new damageOnScreenInfoSystem() });
        Add(new("Eye") { Position = new(0, 1, 0), Parts = [new Camera()] });
        Add(new("HUD") { new Canvas(), panel });
        Add(new("Player")
        {
            bars,
            new playerDamageOnScreenInfoSystem
            {
                damageNumberParent = panel.Transform, damageNumberTargetParent = new("Icon") { new Pane() }, damageNumberText = number,
                movementSpeed = 100, movementAmount = 50
            }
        });

        life.settings = new() { enemyHealthSlider = bar, enemyName = "Porter" };
        life.damageInScreenManager = new();
        monster = new("Monster") { Tag = "enemy", Position = new(0, 0, 8), Parts = [life, life.damageInScreenManager, new BoxCollider()] };
        Add(monster);
        Run(.1f);
    }

    /// <summary>
    /// Gives the first object whose name begins so, or null; "Health Bar" alone therefore finds
    /// anybody's bar.
    /// </summary>
    SceneObject Shown(string name) => panel.GetAllBelow<Transform>().Find(t => t.Name.StartsWith(name))?.SceneObject;

    [Fact]
    public void A_bar_tells_the_health_of_whoever_is_in_sight()
    {
        var mark = Shown("Health Bar Porter");
        life.takeHealth(30);
        Assert.Equal((70, "Porter"), (mark.Get<Slider>().Value, mark.Get<Label>().Text));

        // The wall stands halfway between the camera at 0 and the monster at 8, and is wide enough
        // to cut the line of sight.
        var wall = Add(new("Wall") { Position = new(0, 0, 4), Parts = [new BoxCollider { Size = new(4, 4, .2f) }] });
        Run(.1f);
        Assert.Null(Shown("Health Bar"));
        wall.Active = false;
        Run(.1f);
        Assert.NotNull(Shown("Health Bar"));
        life.killCharacter();
        Run(.1f);
        Assert.Null(Shown("Health Bar"));
        // Reviving must bring the bar back and fill it again, though it was last at nothing.
        life.resurrect();
        Run(.1f);
        Assert.Equal(100, Shown("Health Bar").Get<Slider>().Value);
    }

    [Theory, InlineData(0), InlineData(1)]
    public void Whoever_is_beside_the_middle_has_a_bar_in_a_view_of_the_scene_at_once(int mode)
    {
        bars.showSliderFirstTimeMode = mode;
        bars.distanceToShowSlider = 5;
        bars.checkBarType = 2;
        bars.mainPlayerCamera = new();
        health other = new() { settings = new() { enemyHealthSlider = bar, enemyName = "Spinster" } };
        Add(new("Other") { Tag = "enemy", Position = new(3, 0, 8), Parts = [other] });
        Run(.1f);
        // Spinster stands 3 units to the side and has no bar yet. The locked camera is the one
        // thing that changes before the next check.
        Assert.Null(Shown("Health Bar Spinster"));
        bars.mainPlayerCamera.cameraType = playerCamera.typeOfCamera.locked;
        Run(.1f);
        Assert.NotNull(Shown("Health Bar Spinster"));
    }

    /// <summary>
    /// 12.6 is rounded to a whole number, .75 to one decimal, and .04, which would round to 0.0, is
    /// raised to 0.1 so that no harm reads as none.
    /// </summary>
    [Theory, InlineData(12.6f, "13"), InlineData(.75f, "0.8"), InlineData(.04f, "0.1")]
    public void Numbers_rise_from_who_is_hurt_and_go(float damage, string text)
    {
        life.takeHealth(damage);
        Run(.1f);
        Assert.Equal(text, Shown("Number").Get<Label>().Text);
        Run(2);
        Assert.Null(Shown("Number"));
    }

    [Fact]
    public void Quick_blows_add_up_to_one_number_and_those_of_others_are_small()
    {
        var numbers = Scenes.Find<playerDamageOnScreenInfoSystem>();
        (numbers.joinWithin, numbers.shareOfOthers) = (.3f, .5f);
        // Both blows name the player as the one who deals them, so their number has full size.
        // They come about .1 seconds apart, within the .3 allowed, and add up: 5 and 7 give 12.
        applyDamage.checkToDamageQorvelCharacterExternally(5, monster, numbers.SceneObject);
        Run(.1f);
        applyDamage.checkToDamageQorvelCharacterExternally(7, monster, numbers.SceneObject);
        Run(.1f);
        Assert.Equal(("12", 1), (Shown("Number").Get<Label>().Text, Shown("Number").Transform.LocalScale.X));

        // The first number has to be gone, or the next harm might be looked up in the wrong one.
        Run(2);
        // This harm names no attacker, so it counts as somebody else's and is drawn at half size.
        life.takeConstantDamage(4);
        Run(.1f);
        Assert.Equal(("4", .5f), (Shown("Number").Get<Label>().Text, Shown("Number").Transform.LocalScale.X));
    }

    [Fact]
    public void Far_bars_are_small_and_only_the_one_before_him_has_its_name()
    {
        (bars.fullSizeDistance, bars.showNameOfNearestOnly) = (4, true);
        health other = new() { settings = new() { enemyHealthSlider = bar, enemyName = "Spinster" } };
        Add(new("Other") { Tag = "enemy", Position = new(3, 0, 8), Parts = [other] });
        Run(.1f);
        // The monster is about 8 units off, twice the full size distance of 4, so its bar is drawn
        // at 4 / 8 = .5.
        Assert.Equal(.5f, Shown("Health Bar Porter").Transform.LocalScale.X, .05f);
        // Porter stands in the middle of the view and Spinster 3 units beside it, so the name
        // stays with Porter.
        Assert.Equal((true, false), (Shown("Health Bar Porter").Get<Label>().Enabled, Shown("Health Bar Spinster").Get<Label>().Enabled));
    }
}
