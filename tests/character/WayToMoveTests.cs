/*
 * Checks how two movement behaviours of one character hand over to each other, and how objects are
 * attached to bones by mount point name. Way lets the test call Begin and End and counts the jumps
 * that are passed on to it. In the first test the controller holds the current behaviour, the
 * rules manager raises the events of the entry with its name, and the told list keeps their order.
 * The second test shares nothing with that and needs two animators and a mount point system.
 */
namespace HollowHunt.Tests;

/// <summary>What ways to move have in common, and what hangs on a body meanwhile.</summary>
public class WayToMoveTests : SceneTest
{
    class Way : externalControllerBehavior
    {
        public int Jumps;

        public void Go(bool state)
        {
            if (state) Begin(new());
            else End();
        }

        public override void setJumpActiveForExternalForce() => Jumps++;
    }

    [Fact]
    public void One_way_to_move_gives_way_to_another_and_everybody_gets_back_what_rested()
    {
        var tree = Add(KitCharacter.Make(others: [new Body { UseGravity = false }, new CapsuleCollider()]));
        var who = tree.GetBelow<playerController>();
        List<string> told = [];
        externalControllerBehaviorManager rules = new() { mainPlayerInputManager = who.playerInput, playerTransform = who.Transform };
        foreach (string name in (string[])["Swim", "Climb"])
        {
            // These names have to equal the behaviorName of the two ways below, since that is what
            // ties a behaviour to its events.
            externalControllerBehaviorManager.externalControllerInfo info = new() { Name = name, useEventsOnStateChange = true };
            info.eventOnStateActive.AddListener(() => told.Add(name));
            info.eventOnStatDeactive.AddListener(() => told.Add($"no {name}"));
            rules.externalControllerInfoList.Add(info);
        }
        who.SceneObject.Add(rules);
        who.mainExternalControllerBehaviorManager = rules;
        Way swim = new() { mainPlayerController = who, behaviorName = "Swim", externalControllerJumpEnabled = true },
            climb = new() { mainPlayerController = who, behaviorName = "Climb" };
        who.SceneObject.Add(swim);
        who.SceneObject.Add(climb);
        RunFrame();

        swim.Go(true);
        who.setJumpActive(false);
        // Climb has no leave yet to replace another behaviour, so it is refused: Swim stays
        // current, and the earlier jump has reached Swim once.
        climb.Go(true);
        Assert.Equal((swim, false, 1), (who.currentExternalControllerBehavior, climb.behaviorCurrentlyActive, swim.Jumps));

        (climb.canBeActivatedIfOthersBehaviorsActive, climb.listOfBehaviorToDisableOnActive) = (true, ["Swim"]);
        climb.Go(true);
        // Swim has been replaced by now, so ending it late must not take the current place away
        // from Climb.
        swim.Go(false);
        Assert.Equal((climb, "Climb"), (who.currentExternalControllerBehavior, who.getCurrentExternalControllerBehaviorName()));
        who.useExternalControllerBehaviorPaused = true;
        // While paused, Swim cannot begin and leaves no entry in the list, yet Climb can still end
        // and tells so.
        swim.Go(true);
        climb.Go(false);
        Assert.Equal(["Swim", "no Swim", "Climb", "no Climb"], told);
    }

    [Fact]
    public void Things_hang_on_bones_by_name_and_stay_there_on_another_body()
    {
        SceneObject holster = new("Holster") { Position = new(0, .1f, 0) };
        Animator first = new(), second = new();
        Add(new("Body") { first });
        Add(new("Other body") { Position = new(5, 0, 0), Parts = [second] });
        bodyMountPointsSystem points = new()
        {
            mainAnimator = first,
            bodyMountPointInfoList = [new()
            {
                Name = "Hip", boneToAttach = Bone.Hips, objectPointInfoList = [new() { objectTransform = holster.Transform, setPreviousLocalValues = true }]
            }],
        };
        Add(new("Points") { points });
        // The holster starts below the first body's hip, so its local offset of .1 upwards exists
        // before the change of animator.
        first.GetBone(Bone.Hips).SceneObject.Add(holster);

        points.setNewAnimator(second);
        // This comes after setNewAnimator, so the bones are looked up on the second body.
        points.setCharacterBodyMountPointsInfoList();
        Assert.Equal((holster.Transform, second.GetBone(Bone.Hips)),
            (points.getMountPointTransformByName("Hip"), points.getHumanBoneMountPointTransformByName("Hip")));
        // With setPreviousLocalValues the offset to the bone survives the new parent, although the
        // second body is 5 m away.
        Assert.Equal((second.GetBone(Bone.Hips), new Vector3(0, .1f, 0)), (holster.Transform.Parent, holster.Transform.LocalPosition));
        Assert.Null(points.getMountPointTransformByName("Tail"));
    }
}
