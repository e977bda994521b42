/*
 * Lets a character climb between two facing walls by clinging to one and leaping to the other.
 * Moves supplies the animation states, Give puts the wall slide component on the character, and
 * Build raises the second wall and the zone between the two. The states and the component meet
 * through the action number OnWall and through the state name that the leap event plays. WallDust
 * watches the same component and throws dust from the feet while he slides down.
 */
namespace HollowHunt;

/// <summary>Between two walls one gets up by leaps: to one, off it to the other, and so on.</summary>
sealed class Chimneys : WayAbout
{
    /// <summary>
    /// The transition into the clinging state and the actionID of the component both use this
    /// number. They have to stay the same, or he would hang on the wall without the right
    /// animation.
    /// </summary>
    const int OnWall = 8632976;

    static readonly Material
        brick = new() { Surface = SurfaceKind.Bricks, Color = new(.58f, .38f, .28f), SecondColor = new(.4f, .28f, .22f), Size = .8f, Wear = .5f },
        soot = new() { Surface = SurfaceKind.Concrete, Color = new(.3f, .27f, .25f), Size = 1.3f, Wear = .9f };

    public override string Name => "Chimneys";
    public override string Hint => "Jump at a wall, then off it to the other";
    public override Stretch Stretch => Stretch.Chimney;

    /// <summary>
    /// No transition here leads to "Leaps Off Wall", since Give starts it by name. From there he
    /// goes to the ground states as soon as OnGround holds, or else to the airborne ones after .9
    /// of the clip.
    /// </summary>
    public override Moves Moves(Creature who) => new()
    {
        FromAny = [On("Clings To Wall", OnWall, .09f)],
        States =
        [
            new("Clings To Wall", new Blend("Horizontal Action") { { 0, Clips.ClingsToWall }, { 1, Clips.SlidesDownWall } }) { Next = Off },
            new("Leaps Off Wall", Clips.LeapsOffWall) { Next = [new("Grounded", .1f, "OnGround"), new("Airborne", .2f) { After = .9f }] },
        ],
    };

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        var who = character.mainPlayerController;
        var slider = character.Add(new wallSlideJumpSystem
        {
            behaviorName = Name, actionID = OnWall, limbs = RockClimbing.Limbs(character), raycastLayermask = GameLayers.Ground, raycastDistance = .6f,
            slideActiveRaycastDistance = .75f, downRaycastDistanceToCheckToAdhereToWall = .35f, minAngleToAdhereToWall = 35, minWaitTimeToAdhereAgain = .15f,
            adhereToWallSpeed = 4.2f, slideRotationSpeedThirdPerson = 12, slideRotationSpeedFirstPerson = 12, inputLerpSpeed = .12f,
            slideDownOnWall = true, waitTimeToStartToSlideDown = .9f, slideDownOnWallSpeed = 2.2f, useDoubleTapDownToStopSlide = true, keepWeapons = true,
            drawWeaponsIfCarriedPreviously = true,
            impulseOnJump = new(0, 4.4f, -4.8f), jumpRotationSpeedThirdPerson = 2, jumpRotationSpeedFirstPerson = 1.6f,
        });
        // The name must match the state in Moves letter for letter, as it is looked up by text.
        slider.eventOnLeap.Add(who.playerCrossFadeInFixedTime, "Leaps Off Wall");
        character.SceneObject.Add(new WallDust { slider = slider });
    }

    public override void Build(Site at)
    {
        // before the face of the terrace, above the heads of those who go in
        const float face = Trail.ToEdge + 2, gap = 2.1f, thick = .35f, low = 2.3f, high = Trail.OnChimney + 2.4f, wide = 3.2f;
        // The centre lies half a thickness beyond the gap, so that exactly 2.1 metres stay free
        // between the two faces.
        var opposite = at.At(0, 0, face - gap - thick / 2);
        opposite.Block(brick, new(0, (low + high) / 2, 0), new(wide, high - low, thick), Ground.Concrete)
            .Box(soot, new(0, (low + high) / 2 + .2f, 0), new(1.5f, high - low - .8f, thick + .012f));
        at.Box(soot, new(0, Trail.OnChimney / 2, face), new(1.5f, Trail.OnChimney - .8f, .012f));
        // Two piers of .5 carry the raised wall from the ground up to 2.3. They stand at ±1.35 and
        // leave an opening 2.2 wide to walk in by.
        foreach (int side in (int[])[-1, 1]) opposite.Block(brick, new(side * (wide - .5f) / 2, low / 2, 0), new(.5f, low, thick), Ground.Concrete);
        // The trigger fills the gap from the ground to the top of the wall, and no further, so it
        // covers just the space between the faces.
        at.Put(new("Between the walls")
        {
            new wallSlideJumpZoneSystem(),
            new BoxCollider { IsTrigger = true, Center = new(0, high / 2, face - gap / 2), Size = new(wide, high, gap) },
        });
    }
}

/// <summary>What comes off a wall on which somebody slides down.</summary>
public class WallDust : Behaviour
{
    public wallSlideJumpSystem slider;

    /// <summary>
    /// Puffs that are owed, with the fraction carried over to the next frame. At 60 frames a second
    /// each adds about .43, so one comes every two or three frames, and the rate stays 26 a second
    /// at any frame rate.
    /// </summary>
    float due;

    protected override void OnFrame()
    {
        if (!slider.slideDownInProcess) return;

        due += Time.FrameTime * 26;
        for (; due >= 1; due--)
        {
            // The foot follows from what is still owed: at 2.5 the rest by two is .5 and the left
            // toes are taken, and at 1.5, one puff later, the right ones.
            var foot = slider.mainPlayerController.animator.GetBone(due % 2 < 1 ? Bone.LeftToes : Bone.RightToes);
            Sprays.Fluff.Throw(1, foot.Position, Quaternion.Look(Vector3.Up));
        }
    }
}
