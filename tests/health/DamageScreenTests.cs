/*
 * Checks that the screen reddens with lost health and shows where the harm came from. The
 * constructor ties life's damage event to the screen, so a test just hurts life, lets time run and
 * reads the tint and the icons under the overlay. The run times are chosen around the 1 s wait
 * before the red fades.
 */
namespace HollowHunt.Tests;

public class DamageScreenTests : SceneTest
{
    readonly health life = new();
    readonly Image tint = new();
    readonly SceneObject overlay, monster = new("Monster") { Position = new(5, 0, 0) };
    readonly damageScreenSystem screen;

    public DamageScreenTests()
    {
        overlay = new("Harm") { Pane.Fill(), tint };
        screen = new()
        {
            damageScreen = overlay, damageImage = tint, healtManager = life, fadeToDamageColorSpeed = 20, fadeToTransparentSpeed = 2, timeToStartToHeal = 1,
            showDamageDirection = true, showDamagePositionWhenEnemyVisible = true, showAllDamageDirections = true,
            damageDirectionIcon = new("Arrow") { new Pane() }, damagePositionIcon = new("Mark") { new Pane() },
        };
        life.useEventOnDamageWithAttacker = true;
        life.eventOnDamageWithAttacker.Add(screen.setDamageDirectionWithDamageScreen);
        Add(new("Eye") { new Camera() });
        Add(new("Screen") { new Canvas(), overlay });
        Add(monster);
        Add(new("Ada") { life, screen });
        RunFrame();
    }

    void Hurt(float amount, SceneObject by) => applyDamage.checkToDamageQorvelCharacterExternally(amount, life.SceneObject, by);

    /// <summary>
    /// Fails if two icons bear the name, so a second hit by the same monster mustn't add a second
    /// arrow.
    /// </summary>
    SceneObject Icon(string name) => overlay.Transform.Children.Select(c => c.SceneObject).SingleOrDefault(o => o.Name == name);

    /// <summary>
    /// The eye looks along +Z and angles grow anticlockwise: a monster on the right gives -90, one
    /// behind 180, whatever its height.
    /// </summary>
    [Theory]
    [InlineData(5, 0, 0, -90)]
    [InlineData(-5, 0, 0, 90)]
    [InlineData(5, 0, -5, -135)]
    [InlineData(0, 1, -9, 180)]
    [InlineData(0, -1, -9, 180)]
    public void An_arrow_points_to_whoever_hurts_from_out_of_sight(float x, float y, float z, float angle)
    {
        monster.Transform.Position = new(x, y, z);
        Hurt(30, monster);
        Run(.5f);
        Hurt(30, monster);
        Run(.6f);
        Assert.True(overlay.Active);
        // Twice 30 of 100 health make .6. The first hit is 1.1 s old by now, so the second must
        // have begun the 1 s wait anew.
        Assert.Equal(.6f, tint.Color.A, .05f);
        Assert.True(Icon("Arrow").Active);
        Assert.Equal(0, Maths.AngleBetween(Icon("Arrow").Transform.LocalAngles.Z, angle), .1f);

        monster.Transform.Position = new(0, 0, 5);
        Run(.1f);
        Assert.Equal((false, true), (Icon("Arrow").Active, Icon("Mark").Active));

        Run(1.5f);
        Assert.False(overlay.Active);
        Assert.Null(Icon("Arrow"));
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(true, true)]
    public void The_red_fades_whatever_else_is_shown(bool attackers, bool directions)
    {
        (screen.showAllDamageDirections, screen.showDamageDirection) = (attackers, directions);
        Hurt(50, monster);
        Run(.9f);
        Assert.Equal(.5f, tint.Color.A, .05f);
        Run(.6f);
        // After the 1 s wait, .5 fades at 2 a second in .25 s, so by 1.5 s it is over.
        Assert.False(overlay.Active);
    }

    [Fact]
    public void A_fall_reddens_the_screen_too()
    {
        life.takeConstantDamage(50);
        Run(.9f);
        Assert.Equal(.5f, tint.Color.A, .05f);
        Assert.Null(Icon("Arrow"));
    }
}
