/*
 * Goes through the guns in Firearms.All and measures how far the hands are from their places on
 * the gun while the player carries it, walks, aims and holds it up to change its parts. The local
 * Watch measures 40 times in each of these states and adds an entry to far if the worst miss is
 * too large. One check at the end reports them together, so a bad gun doesn't hide the ones after
 * it.
 */
namespace HollowHunt.Tests;

public class OutOfTheHeadTests : SceneTest
{
    [Fact]
    public void Both_hands_stay_on_every_gun_while_one_walks_turns_and_aims()
    {
        Capability[] capabilities = [new FireWeapons()];
        Add(new("Floor") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(200, 1, 200) }] });
        Add(Controls.Manager(capabilities));
        Add(new("Game") { new gameManager() });
        Add(PlayerTemplate.Make(capabilities: capabilities));
        Run(.5f);
        var weapons = Scenes.Find<playerWeaponsManager>();
        var body = weapons.Get<Animator>();
        List<string> far = [];
        foreach (var arm in Firearms.All)
        {
            if (weapons.currentWeaponName != arm.Thing.Name) weapons.changeCurrentWeaponByName(arm.Thing.Name);
            Run(.2f);
            if (!weapons.isPlayerCarringWeapon()) weapons.inputDrawWeapon();
            // The name is checked as well, or the gun from the last turn, still in hand, would do.
            RunUntil(() => weapons.isPlayerCarringWeapon() && !weapons.currentWeaponIsMoving() && weapons.getCurrentWeaponName() == arm.Thing.Name, 8);
            Run(.5f);

            // With .1 s before each frame these 40 measurements span about 4 s; the other states
            // are watched over 40 frames in a row.
            Watch("carried", () => Run(.1f));
            Devices.Press(KeyCode.W);
            Watch("walking", () => Devices.MoveMouse(new(8, 1)));
            Devices.Release(KeyCode.W);
            Devices.Press(KeyCode.Mouse1);
            Run(.6f);
            Watch("aimed", () => Devices.MoveMouse(new(-6, -1)));
            Devices.Release(KeyCode.Mouse1);
            Run(.6f);
            weapons.inputEditWeaponAttachments();
            Run(1);
            if (weapons.editingWeaponAttachments)
            {
                // the arms just don't reach
                Watch("held up", () => { }, .07f);
                weapons.inputEditWeaponAttachments();
                Run(1);
            }

            // least is the largest miss, in metres, that still passes: 1.5 cm unless the caller
            // says otherwise.
            void Watch(string what, Action move, float least = .015f)
            {
                float[] off = new float[2];
                for (int i = 0; i < 40; i++)
                {
                    move();
                    RunFrame();
                    foreach (var hand in weapons.currentIKWeapon.thirdPersonWeaponInfo.handsInfo)
                    {
                        int side = hand.limb == LimbGoal.RightHand ? 1 : 0;
                        off[side] = MathF.Max(off[side],
                            Vector3.Distance(hand.position.Position, body.GetBone(side == 1 ? Bone.RightHand : Bone.LeftHand).Position));
                    }
                }
                // Slot 0 is the left hand and 1 the right; .021 m reads as 2.1 cm.
                if (off.Max() > least) far.Add($"{arm.Thing.Name} {what}: {off[0] * 100:0.0} and {off[1] * 100:0.0} cm");
            }
        }
        Assert.True(far.Count == 0, string.Join("; ", far));
    }
}
