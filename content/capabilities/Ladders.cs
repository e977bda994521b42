/*
 * Lets characters climb ladders and builds the ladders themselves. Moves describes the animation,
 * Give adds the playerLadderSystem and a LadderClimber to the character, and Build sets a practice
 * ladder at the trail. Ladder draws the rails and rungs and attaches the ladderSystem, a link for
 * those who find their own way, and the trigger around it. The drawn rungs and the climbing system
 * share one spacing, so both follow when it changes.
 */
namespace HollowHunt;

/// <summary>Ladders are climbed rung by rung: up to them, or with the back to the depth from above.</summary>
sealed class Ladders : WayAbout
{
    /// <summary>Metres between the rungs and the wall, so that there is room for feet.</summary>
    const float OffWall = .17f;

    static readonly Material paint = new() { Surface = SurfaceKind.Metal, Color = new(.78f, .42f, .1f), Shine = .4f, Wear = .5f };

    public override string Name => "Ladders";
    public override string Hint => "Walk at it, and go on ahead";
    public override Stretch Stretch => Stretch.Ladder;

    /// <summary>
    /// The names in FromAny have to match those in States. In the blend, a horizontal value of 0
    /// picks a hand by the sign of the vertical one, while 1 gives the leaning pose either way.
    /// </summary>
    public override Moves Moves(Creature who) => new()
    {
        FromAny =
        [
            On("On Ladder", LadderClimber.Climbing, .2f), On("Over The Top", LadderClimber.OverTheTop, .12f), On("From The Top", LadderClimber.FromTheTop, .12f)
        ],
        States =
        [
            new("On Ladder", new Blend("Horizontal Action", "Vertical Action")
            {
                { 0, -1, Clips.LeftHandUp }, { 0, 1, Clips.RightHandUp }, { 1, -1, Clips.LeaningOut }, { 1, 1, Clips.LeaningOut }
            }) { Next = Off },
            new("Over The Top", Clips.OverTheTop) { Next = Off }, new("From The Top", Clips.FromTheTop) { Next = Off },
        ],
    };

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        character.Add(new playerLadderSystem
        {
            jumpOnThirdPersonEnabled = true, jumpOnFirstPersonEnabled = true, impulseOnJump = new(0, 200, -240), layerToCheckLadderEnd = GameLayers.Ground
        });
        Teach(character, new LadderClimber { behaviorName = Name, limbs = Limbs(character, Steps.All(Ground.Metal)) });
    }

    public override void Build(Site at) => Ladder(at.At(0, 0, Trail.ToEdge), Trail.High - Trail.OnLedges);

    /// <summary>Leans on a wall right ahead, and leads up to its edge.</summary>
    public static SceneObject Ladder(Site at, float high)
    {
        // The rails stand .22 from the middle and spread to .36 near the top, so that a body fits
        // between them on the way over the edge.
        const float half = .22f, wide = .36f, above = 1.05f, rung = .3f;
        at.Prepare(Steps.All(Ground.Metal));
        // The trigger reaches from .1 below the foot to 1.5 above the top, and to both sides of
        // the wall's face, so it takes in climbers from below and from above. The link likewise
        // begins before the ladder and ends behind the edge.
        return at.At(0, 0, -OffWall).Moving("Ladder", own =>
        {
            foreach (int side in (int[])[-1, 1])
            {
                // The last two pieces run .5 inwards and down to the upper floor, as handrails
                // beyond the edge.
                own.Tube(paint, new(side * half, 0, 0), new(side * half, high - .25f, 0), .024f, sides: 8)
                    .Tube(paint, new(side * half, high - .25f, 0), new(side * wide, high + .1f, 0), .024f, sides: 8)
                    .Tube(paint, new(side * wide, high + .1f, 0), new(side * wide, high + above, 0), .024f, sides: 8)
                    .Tube(paint, new(side * wide, high + above, 0), new(side * wide, high + above, .5f), .024f, sides: 8)
                    .Tube(paint, new(side * wide, high + above, .5f), new(side * wide, high, .5f), .024f, sides: 8);
                for (float y = .5f; y < high; y += 1.2f) own.Rod(Stuffs.Iron, new(side * half, y, 0), new(side * half, y, OffWall), .03f);
            }
            // Adding .3 again and again gathers rounding errors; the extra .01 keeps the top rung
            // when high is a multiple of it, such as the tenth at 3.
            for (float y = rung; y < high + .01f; y += rung) own.Tube(Stuffs.Steel, new(-half, y, 0), new(half, y, 0), .016f, sides: 7);
        }, new ladderSystem { height = high, rungs = rung, tagToCheck = "" },
            new NavLink { From = new(0, 0, -.75f), To = new(0, high, .85f), Area = WaysOnFoot.Ladder },
            new BoxCollider { IsTrigger = true, Center = new(0, high / 2 + .7f, .05f), Size = new(1.3f, high + 1.6f, 2.2f) });
    }
}
