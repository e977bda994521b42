/*
 * Watches the moving pieces of a gun's model while it reloads, next to the counts in its settings.
 * Both tests get their gun from Draw, which builds a yard, selects the gun by name and waits for
 * it to be in hand and at rest. They then set the counts by hand, tap R and step frame by frame,
 * so that the reload can be followed while it is still going on.
 */
namespace HollowHunt.Tests;

public class LoadingTests : SceneTest
{
    [Theory]
    [InlineData("Pistol", 9, 15)]
    [InlineData("Revolver", 2, 6)]
    [InlineData("Pump Shotgun", 5, 6)]
    [InlineData("Rifle", 12, 30)]
    [InlineData("Submachine Gun", 12, 32)]
    [InlineData("Rocket Launcher", 0, 1)]
    public void Only_what_is_missing_is_pushed_in_and_all_pieces_are_back_in_their_places(string name, int left, int full)
    {
        var gun = Draw(name);
        var model = gun.weaponSettings.weaponMesh.Transform;
        Transform[] pieces = [.. model.Children];
        // Read before the first reload, so a piece that is left out of place by either one shows
        // up.
        var resting = pieces.Select(piece => piece.LocalPosition).ToArray();
        float fromEmpty = Load(0), toppedUp = Load(left);
        // one shell takes a sixth of the time, and a bolt that has a round before it is left alone
        if (name is not ("Revolver" or "Rocket Launcher")) Assert.InRange(toppedUp, 0, fromEmpty * .85f);

        float Load(int rounds)
        {
            gun.weaponSettings.clipSize = rounds;
            Tap(KeyCode.R);
            float took = 0;
            // The limit of 5 s ends a reload that never fills up; the next line then fails instead
            // of the test hanging.
            for (; gun.weaponSettings.clipSize < full && took < 5; took += FrameTime) RunFrame();
            Assert.Equal(full, gun.weaponSettings.clipSize);
            Run(.3f);
            Assert.All(pieces.Zip(resting), piece => Assert.InRange(Vector3.Distance(piece.First.LocalPosition, piece.Second), 0, .002f));
            return took;
        }
    }

    [Fact]
    public void Each_shell_that_is_left_comes_from_the_hand_into_the_tube_and_a_stroke_of_the_pump_after_them()
    {
        var gun = Draw("Pump Shotgun");
        var model = gun.weaponSettings.weaponMesh.Transform;
        Transform shell = model.Find("Shell"), hand = model.Find("Left hand");
        var rests = shell.LocalPosition;
        (gun.weaponSettings.clipSize, gun.weaponSettings.remainAmmo) = (0, 3);
        Tap(KeyCode.R);
        int seen = 0;
        bool isOut = false;
        Vector3 inHand = default;
        float stroke = 0;
        // The count must stay at 0 until the last shell is in: the loop ends with the first round
        // booked, and the test then wants 3 seen and 3 loaded.
        for (float took = 0; gun.weaponSettings.clipSize == 0 && took < 5; took += FrameTime)
        {
            RunFrame();
            // Looked at from the third shell on, so a stroke between earlier shells doesn't pass
            // for the last one.
            if (seen == 3) stroke = MathF.Min(stroke, model.Find("Pump").LocalPosition.Z);
            bool was = isOut;
            isOut = Vector3.Distance(shell.LocalPosition, rests) > .002f;
            if (!isOut) continue;

            if (!was) seen++;
            if (seen == 1 && !was) inHand = shell.LocalPosition - hand.LocalPosition;
            // The first shell's offset from the hand, taken in its first frame out, is the measure
            // for the later frames and shells; 5 cm of straying fails.
            Assert.InRange(Vector3.Distance(shell.LocalPosition - hand.LocalPosition, inHand), 0, .05f);
        }
        Assert.Equal((3, 3), (seen, gun.weaponSettings.clipSize));
        Assert.InRange(stroke, -.1f, -.07f);
    }

    playerWeaponSystem Draw(string name)
    {
        foreach (var part in Yard.Build(new FireWeapons())) Add(part);
        Run(.6f);
        var weapons = Scenes.Find<playerWeaponsManager>();
        var gun = weapons.weaponsList.Find(gun => gun.getWeaponSystemName() == name).weaponSystemManager;
        weapons.checkWeaponToSelectOnQuickAccessSlots(name, true);
        RunUntil(() => weapons.isPlayerCarringWeapon() && weapons.currentWeaponSystem == gun && !weapons.currentWeaponIsMoving(), 5);
        return gun;
    }
}
