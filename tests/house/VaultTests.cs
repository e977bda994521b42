/*
 * Follows the number from the computer to the vault door: the password opens the computer, the
 * number is read off its screen, and typing it at the pad unlocks the way to the beams. The long
 * test starts downstairs and goes through all of it in one run, so each stage needs the one
 * before. Begin starts upstairs for tests that don't need the lift.
 */
namespace HollowHunt.Tests;

/// <summary>The rooms upstairs: a computer that knows a number, a door that asks for it, and what lies behind.</summary>
public class VaultTests : HouseTest
{
    static readonly float up = House.Storey;

    static SceneObject Device<T>() where T : Component => Scenes.Find<T>().SceneObject;

    void Type(string text)
    {
        // Takes digits and small letters only, counted from the first key of each row: '3' is
        // Alpha0 + 3, and 'c' is A + 2. Anything else would end up on some other key.
        foreach (char letter in text) Tap(char.IsDigit(letter) ? KeyCode.Alpha0 + (letter - '0') : KeyCode.A + (letter - 'a'));
    }

    /// <summary>Starts upstairs, before the doors of both rooms.</summary>
    void Begin()
    {
        Visit(new Office(), new Vault());
        visitor.Transform.Position = new(0, up + .05f, 5.6f);
        Run(.5f);
    }

    [Fact]
    public void A_visitor_takes_the_lift_reads_the_number_opens_the_vault_and_reaches_the_gold()
    {
        Visit(new Office(), new Vault());
        var lift = Scenes.Find<elevatorSystem>();
        Walk(new Vector3(.9f, 0, 2.3f));
        Use(lift.floors[0].floorButton);
        Run(2);
        Walk(new(0, 0, 2.4f), new(0, 0, 0));
        Use(Device<elevatorFloorsPanel>());
        Run(1);
        Scenes.Find<elevatorFloorsPanel>().floorButtonList[1].Get<Button>().Click();
        RunUntil(() => lift.moving, 6);
        RunUntil(() => !lift.moving && lift.insideElevatorDoorSystem.isDoorOpened(), 12);

        // the study lies to the west
        var computer = Scenes.Find<computerDevice>();
        Walk(new(0, up, 5.6f), new(-7.6f, up, 5.6f));
        Use(computer.SceneObject);
        Run(1);
        Type("dog");
        Tap(KeyCode.Return);
        // A wrong password clears what was typed and shows the prompt again. That prompt has to
        // follow a change of language while the computer is in use.
        Assert.Equal((false, "Password"), (computer.unlocked, computer.currentCode.Shown));
        Add(Languages.Make());
        RunFrame();
        Languages.Choose(2);
        Assert.Equal("Mot de passe", computer.currentCode.Shown);
        Type(Office.Password);
        Tap(KeyCode.Return);
        RunUntil(() => computer.computerUnlockedContent.Active, 3);
        // Joins the digits of all labels on the unlocked screen, so the screen must show no digit
        // that isn't part of the number.
        string number = string.Concat(computer.computerUnlockedContent.GetAllBelow<Label>().SelectMany(l => l.Text).Where(char.IsDigit));
        computer.deviceManager.cancelUseElectronicDevice();
        Run(1);
        Assert.False(visitor.usingDevice);

        var pad = Scenes.Find<accessTerminal>();
        Walk(new(0, up, 5.6f), new(4, up, 5.6f), new(4.8f, up, 4.4f));
        Use(pad.SceneObject);
        Run(1);
        Type("0000");
        Assert.False(pad.unlocked);
        // Typed straight after the wrong number with nothing deleted, so the pad has to empty
        // itself after a failed try.
        Type(number);
        Assert.True(pad.unlocked);
        RunUntil(() => !visitor.usingDevice, 4);

        // the beams burn whoever crosses them
        Walk(new Vector3(4.8f, up, 7.1f));
        Use(Scenes.FindAll<simpleSwitch>().Single(s => s.Name == "Beams").SceneObject);
        Walk(new(4.6f, up, 5.6f), new(8f, up, 5.6f));
        // Exactly full health shows that the switch put out the beams: not even one touch on the
        // way is forgiven.
        Assert.Equal(100, visitor.Get<health>().healthAmount);
    }

    [Fact]
    public void Beams_burn_whoever_walks_into_them()
    {
        Begin();
        // On the near side of the beams, so the short walk to 7.6 has to cross them.
        visitor.Transform.Position = new(6.8f, up + .05f, 5.6f);
        Run(.3f);
        var life = visitor.Get<health>();
        float before = life.healthAmount;
        Walk(new Vector3(7.6f, up, 5.6f));
        Assert.True(life.healthAmount < before);
    }
}
