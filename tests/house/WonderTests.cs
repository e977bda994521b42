/*
 * Covers three things in one room: a sentry that can be hacked, boards that fade and come back,
 * and a clock with a sign. Step sets the visitor before a named device and a second player beside
 * him, which lets a test show that the device is free for the next one. The clock needs neither
 * and visits the room itself.
 */
namespace HollowHunt.Tests;

public class WonderTests : HouseTest
{
    SceneObject Step(string name, out playerController other)
    {
        Visit(new Wonders());
        var device = Scenes.FindAll<deviceStringAction>().Find(d => d.deviceName == name).SceneObject;
        var before = device.Transform.ToWorldPoint(new(0, 0, -.7f)).WithY(House.Storey + .05f);
        visitor.Transform.Position = before;
        other = Enter(before + device.Transform.Right.WithY(0) * .5f);
        Run(.8f);
        return device;
    }

    [Theory, InlineData("right"), InlineData("wrong"), InlineData("dead"), InlineData("left")]
    public void A_sentry_trusts_whoever_hacks_it_and_holds_nobody(string how)
    {
        var sentry = Step("Sentry", out var other);
        var eye = Hub.mainPlayerCamera.mainCamera.Transform;
        var home = eye.Parent;
        Use(sentry);
        Run(1.5f);
        var hack = Scenes.Find<hackTerminal>();
        Assert.True(hack.checkHackState && eye.IsBelow(hack.Transform));
        if (how == "dead") applyDamage.killCharacter(visitor.SceneObject);
        else if (how == "left") Tap(KeyCode.E);
        else foreach (int way in hack.order.ToArray()) hack.checkButton(how == "right" ? way : -1);
        Run(2.5f);
        Assert.Equal((home, false, false), (eye.Parent, visitor.usingDevice, sentry.Get<electronicDevice>().usingDevice));
        // Only a finished hack switches the turret off; failing, dying or leaving must not.
        Assert.Equal(how != "right", sentry.Get<simpleTurretRobot>().activated);
        if (how == "right") return;

        // once its bar of time is empty
        Run(2);
        other.Get<usingDevicesSystem>().useCurrentDevice(sentry);
        Run(1);
        Assert.True(other.usingDevice && hack.checkHackState);
    }

    [Fact]
    public void Boards_that_come_back_wait_until_nobody_stands_between_them()
    {
        var button = Step("Boards", out var other);
        // He isn't needed here and is removed from his root down, so that only the visitor can
        // stand in the way of the boards.
        other.Transform.Root.SceneObject.Destroy();
        var boards = Scenes.Find<openStructure>();
        var wall = boards.objectsToFade[0].GetBelow<Collider>();
        var gap = wall.Bounds.Center.WithY(House.Storey + .05f);
        Use(button);
        RunUntil(() => !wall.Enabled, 3);
        visitor.Transform.Position = gap;
        boards.changeStructureState();
        Run(3);
        // Three seconds after they were told to come back, the boards still let him through, as a
        // solid wall would close on him.
        Assert.False(wall.Enabled);
        // now he is behind them, and gets out again
        visitor.Transform.Position = ((gap + Scenes.Find<solarSystem>().Transform.Position) / 2).WithY(gap.Y);
        RunUntil(() => wall.Enabled, 2);
        Run(.3f);
        Use(Scenes.FindAll<deviceStringAction>().Where(each => each.deviceName == "Boards")
            .MinBy(each => Vector3.Distance(each.Transform.Position, visitor.Transform.Position)).SceneObject);
        RunUntil(() => !wall.Enabled, 3);
    }

    [Fact]
    public void A_clock_on_a_wall_is_right_and_its_sign_is_for_those_who_stand_before_it()
    {
        Visit(new Wonders());
        var clock = Scenes.Find<clock>();
        clock.hours = 23;
        // One second before midnight at speed 1, so 1.1 seconds carry over through seconds,
        // minutes and hours to 0:00.
        clock.minutes = clock.seconds = 59;
        clock.speed = 1;
        Run(1.1f);
        Assert.Equal((0, 0), (clock.hours, clock.minutes));
        clock.minutes = 15;
        RunFrame();
        // a quarter past points to the right of whoever looks at the wall
        Assert.True(Vector3.Dot(clock.Transform.Find("minutes").Forward, Quaternion.Look(-clock.Transform.Up).Right) > .99f);

        var sign = Scenes.Find<setText>().textMesh;
        Assert.False(sign.Enabled);
        visitor.Transform.Position = (clock.Transform.Position + clock.Transform.Up).WithY(House.Storey + .05f);
        Run(.3f);
        Assert.True(sign.Enabled);
        applyDamage.killCharacter(visitor.SceneObject);
        Run(.3f);
        // The dead visitor still lies before the clock, so the sign has to go out because of his
        // death and not because he walked away.
        Assert.False(sign.Enabled);
    }
}
