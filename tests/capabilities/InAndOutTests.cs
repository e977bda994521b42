/*
 * Puts a player into animals, vehicles, a hideout, a fixed gun, other shapes and wings, and checks
 * that he comes out again, by keys or by gamepad. Enter loads the scene and finds the player;
 * TryToUse looks for a spot from which a thing is offered, then hands over to InAndOut, which gets
 * in, gets out and judges both by IsFree. Failures gather in faults, and the big test reports them
 * together at its end.
 */
using System.Globalization;

namespace HollowHunt.Tests;

/// <summary>Whatever one can get into, one gets out of again: with keys alone, and with a gamepad alone.</summary>
public class InAndOutTests : SceneTest
{
    static readonly SceneRecipe place = new("In and out", () => Yard.Build(new Driving(), new Riding(), new Carousel(), new DoorsAndHiding(),
        new ShootingRange(), new FireWeapons(), new Gliding(), new BallShape(), new HoundShape(), new PaperPeople()));

    readonly List<string> faults = [];
    bool hasGamepad;
    playerComponentsManager who;

    /// <summary>
    /// Loads the scene anew and looks the player up again, since the former one belonged to the
    /// scene before. InAndOut calls it after a failure too, so that somebody who is stuck doesn't
    /// spoil the next try.
    /// </summary>
    void Enter()
    {
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(EveryScene.Complete(place));
        Scenes.Load(0);
        if (hasGamepad) Devices.Connect(1, "Gamepad");
        Run(1.5f);
        who = Scenes.FindAll<playerController>().Find(one => one.IsPlayed).Get<playerComponentsManager>();
    }

    void Use() => Play(hasGamepad ? "pad X" : "key E");

    /// <summary>Where somebody drives already, he sits down beside him.</summary>
    void GetIn()
    {
        // True while the vehicle's panel is shown with its driver icon off. Without the panel
        // component the pattern doesn't match, and he gets in the usual way.
        bool isDriven = who.Get<vehicleInteractionPanelSystem>() is { vehicleFullPanel.ActiveInScene: true, vehicleDriverIconPanel.Active: false };
        if (isDriven) Play(hasGamepad ? "axis CrossY -1 .1" : "key P");
        else Use();
    }

    /// <summary>Whatever has no button is in the list that LB opens.</summary>
    void Choose(string action)
    {
        if (!hasGamepad)
        {
            Tap(inputManager.Instance.ActionCalled(action).key);
            return;
        }
        var list = Scenes.Find<SecondRow>();
        Play("pad LeftBumper down\nwait .1");
        // The chosen entry is the one in bold, and it is looked at before each step, so an entry
        // that is already chosen costs none. LB stays down meanwhile, for letting go of it makes
        // the choice; 60 steps bound the search.
        for (int i = 0; i < 60 && !list.words.Text.Contains($"<b>{action}</b>"); i++) Play("axis CrossY 1 .05\nwait .05");
        Assert.Contains($"<b>{action}</b>", list.words.Text);
        Play("pad LeftBumper up");
    }

    /// <summary>
    /// Free means on the ground, able to move and with nothing in hand: masking out FreeHands
    /// leaves the bits of busy hands, which must be 0. A player without a sprite animator passes
    /// the last test, as null doesn't match the pattern.
    /// </summary>
    bool IsFree => who.mainPlayerController is { driving: false, usingDevice: false, canMove: true, playerMenuActive: false, playerOnGround: true }
        && (who.Now & While.Anywhere) == While.OnGround && (who.Now & While.AnyHands & ~While.FreeHands) == 0 && (who.Now & While.MountedGun) == 0
        && who.GetBelow<spriteAnimatorSystem>() is not { spriteAnimatorActive: true };

    /// <summary>In by one press, out by another; then he stands on his own feet, and walks away.</summary>
    void InAndOut(string what, Action into, Action outOf)
    {
        const float takes = 4, settles = 2;
        into();
        // Waits until he is no longer free, at most 4 seconds. The answer is taken before things
        // settle, so it tells whether he got in at all.
        for (float passed = 0; IsFree && passed < takes; passed += .1f) Run(.1f);
        bool isIn = !IsFree;
        Run(settles);
        // Noted before he tries to leave, so that a fault can tell what state he was in.
        string inside = Play("tell")[0];
        if (isIn) outOf();
        for (float passed = 0; !IsFree && passed < takes; passed += .1f) Run(.1f);
        Run(settles);
        if (isIn && IsFree) return;

        faults.Add($"{what}: {(isIn ? "no way out" : "no way in")}; {inside}");
        Enter();
    }

    /// <summary>Goes round it until he may use it.</summary>
    void TryToUse(SceneObject thing, Action meanwhile = null)
    {
        // Two rounds of eight directions, 45 degrees apart; the whole-number division gives 0 for
        // the first round and .5 for the second. Side 11, for instance, means 135 degrees and .5.
        for (int side = 0; side < 16; side++)
        {
            if (Customer.Stand(thing.Transform.Position, side % 8 * 45, side / 8 * .5f) is not { } place) continue;

            var way = thing.Transform.Position - place;
            // X comes first in Atan2, so the angle counts from the Z axis: a thing due +X gives
            // 90. The invariant culture keeps a decimal point in the script wherever the test
            // runs.
            Play(string.Create(CultureInfo.InvariantCulture,
                $"at {place.X} {place.Y + .02f} {place.Z} {MathF.Atan2(way.X, way.Z) * Maths.Degrees}\nwait .4"));
            // Something else, or nothing, is offered from here, so the next side is tried.
            if (who.mainUsingDevicesSystem.objectToUse != thing) continue;

            InAndOut(thing.Name, GetIn, () =>
            {
                meanwhile?.Invoke();
                Use();
            });
            return;
        }
        faults.Add($"{thing.Name}: isn't offered");
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Whoever_gets_into_something_gets_out_again(bool gamepad)
    {
        hasGamepad = gamepad;
        Enter();
        // Each is looked up just before its turn, because a failed try loads the scene anew.
        foreach (string kind in (string[])["Harvestman", "Moorhound", "Horse", "Hideout"])
            TryToUse(Scenes.FindAll<deviceStringAction>().Find(thing => thing.Name == kind).SceneObject);
        foreach (var vehicle in Vehicles.All)
        {
            var made = Add(vehicle.Make());
            made.Transform.Position = new(0, .1f, -5);
            Run(.5f);
            TryToUse(made);
            made.Destroy();
        }

        string home = "at 0 .05 -5 0\nwait .5", walksBack = hasGamepad ? "axis LeftY -1 1" : "key S 1";
        var gun = Scenes.Find<MountedGun>().Transform;
        // This gun is taken by standing .9 behind it and facing its way, and left by walking
        // backwards; no button is involved.
        var behind = gun.Position - gun.Forward * .9f;
        InAndOut("a gun that stands fast", () => Play(string.Create(CultureInfo.InvariantCulture, $"at {behind.X} .05 {behind.Z} {gun.Angles.Y}\nwait .5")),
            () => Play(walksBack));
        foreach (string shape in (string[])["Become a ball or yourself", "Become a hound or yourself", "Turn into paper"])
        {
            Play(home);
            InAndOut(shape, () => Choose(shape), () => Choose(shape));
        }
        InAndOut("wings", () => Play($"at 0 14 -5 0\nwait .5\n{(hasGamepad ? "pad X" : "key J")}\nwait .5"), () => Play(hasGamepad ? "pad X" : "key J"));
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Theory, InlineData("Kart"), InlineData("Hoverboard"), InlineData("Sphere")]
    public void The_right_trigger_drives_whatever_rolls_or_glides(string vehicle)
    {
        hasGamepad = true;
        Enter();
        var made = Add(Vehicles.Make(vehicle));
        made.Transform.Position = new(0, .1f, -5);
        Run(.5f);
        // The drive happens between getting in and getting out: 1.5 seconds of trigger must carry
        // the vehicle more than 4 from where it stood.
        TryToUse(made, () =>
        {
            var from = made.Transform.Position;
            Play("axis RightTrigger 1 1.5");
            Assert.True(Vector3.Distance(from, made.Transform.Position) > 4, Play("tell")[0]);
        });
    }
}
