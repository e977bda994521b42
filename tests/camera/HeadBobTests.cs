using static Qorvel.headBob;

namespace HollowHunt.Tests;

public class HeadBobTests : SceneTest
{
    readonly headBob bob = new()
    {
        headBobEnabled = true, externalShakeEnabled = true, currentState = "Static Idle",
        bobStatesList = [new() { Name = "Static Idle", enableBobIn = viewTypes.both },
            new()
            {
                Name = "Walking", enableBobIn = viewTypes.both, bobTransformStyle = bobTransformType.onlyRotation, eulAmount = new(0, 2, 0),
                eulSpeed = new(0, 5, 0), eulSmooth = 10
            }],
        externalShakeInfoList = [new()
        {
            name = "Blast", sameValueBothViews = true, useDamageShakeInThirdPerson = true,
            thirdPersonDamageShake = new() { shakeRotation = new(20, 0, 0), shakeRotationSpeed = new(30, 0, 0), shakeRotationSmooth = 30, shakeDuration = .5f }
        }],
    };

    float Tilt => Quaternion.Angle(Quaternion.Identity, bob.Transform.LocalRotation);

    float Most(float seconds)
    {
        float most = 0;
        for (float passed = 0; passed < seconds; passed += 1 / 60f)
        {
            RunFrame();
            most = MathF.Max(most, Tilt);
        }
        return most;
    }

    void Start(float seconds)
    {
        Add(new("Neck") { bob });
        Run(seconds);
    }

    [Fact]
    public void A_shake_interrupts_walking_and_leaves_it_as_it_was()
    {
        Start(1.1f);
        bob.setState("Walking");
        Assert.InRange(Most(2), 1, 2);

        bob.setExternalShakeStateByName("Blast", 1);
        bob.setState("Walking");
        Assert.InRange(Most(.45f), 8, 20);
        Run(1);
        Assert.Equal(0, Tilt, .1f);

        bob.setState("Walking");
        Assert.InRange(Most(2), 1, 2);
    }

    [Fact]
    public void A_shake_that_another_one_sets_off_is_the_one_that_counts()
    {
        Start(1.1f);
        int began = 0;
        EventList atStart = new();
        atStart.AddListener(() =>
        {
            began++;
            bob.setExternalShakeStateByName("Blast", .5f);
        });
        bob.setCurrentExternalCameraShakeSystemEvents(atStart, new());
        bob.setExternalShakeStateByName("Blast", 1);
        Assert.InRange(Most(.45f), 4, 10.5f);
        Run(1);
        Assert.Equal((1, false), (began, bob.isExternalShakingActive()));
    }

    [Fact]
    public void A_shake_in_the_first_second_writes_into_no_movement()
    {
        Start(.2f);
        bob.setExternalShakeStateByName("Blast", 1);
        Run(1.5f);
        Assert.Equal(0, Tilt, .1f);
        Assert.All(bob.bobStatesList.Where(s => s.Name == "Static Idle"), s => Assert.Equal(Vector3.Zero, s.eulAmount));
        Assert.Equal("Static Idle", bob.currentState);
    }

    [Fact]
    public void A_repeated_shake_plays_as_often_as_it_says_and_tells_each_time()
    {
        Start(1.1f);
        int begun = 0, ended = 0;
        EventList atStart = new(), atEnd = new();
        atStart.AddListener(() => begun++);
        atEnd.AddListener(() => ended++);
        bob.setCurrentExternalCameraShakeSystemEvents(atStart, atEnd);
        bob.setExternalShakeState(
            new() { shakeRotation = new(9, 0, 0), shakeDuration = .1f, repeatShake = true, numberOfRepeats = 2, delayBetweenRepeats = .1f });
        Run(2);
        Assert.Equal((3, 3, false), (begun, ended, bob.externalShakingActive));
    }

    [Fact]
    public void An_explosion_shakes_the_near_more_than_the_far_and_a_wrong_name_is_told()
    {
        bob.playerControllerManager = new() { Enabled = false };
        Start(1.1f);
        var who = Add(new("Ada") { Parts = [new playerComponentsManager { mainHeadBob = bob }, new SphereCollider()] });
        externalCameraShakeSystem blast = new() { externalShakeName = "Blast", shakeUsingDistance = true, minDistanceToShake = 10 };
        Add(new("Blast") { blast });

        who.Transform.Position = new(1, 0, 0);
        blast.setCameraShake();
        float near = Most(.5f);
        Run(1);
        who.Transform.Position = new(6, 0, 0);
        blast.setCameraShake();
        float far = Most(.5f);
        Assert.True(near > far * 1.5f && far > 0, $"{near} near, {far} far");

        // a second blast that the first one sets off doesn't end the round
        int shaken = 0;
        externalCameraShakeSystem echo = new() { externalShakeName = "Blast", minDistanceToShake = 10 };
        Add(new("Echo") { echo });
        (blast.useShakeEvent, who.Transform.Position) = (true, default);
        Add(new("Second Ear") { Parts = [new playerComponentsManager { mainHeadBob = bob }, new SphereCollider()] });
        blast.eventAtStart.AddListener(() => shaken++);
        blast.eventAtStart.AddListener(echo.setCameraShake);
        blast.setCameraShake();
        Assert.Equal(2, shaken);

        bob.setExternalShakeStateByName("Blats", 1);
        AssertLogged("the shake type called Blats wasn't found");
    }
}
