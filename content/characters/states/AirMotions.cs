/*
 * Builds the motion for a body off the ground, choosing by number between jumping, swimming,
 * hanging, hovering, free fall and flying.
 */
namespace HollowHunt;

partial class BodyMotions
{
    /// <summary>
    /// The order counts: jumps uses leap, and static fields are set from first to last. All people
    /// share these blends.
    /// </summary>
    static readonly Blend leap = Leads(Clips.LeapDown, Clips.LeapDownRight), jumps = new("Forward")
    {
        { .2f, new Blend("Jump") { { -12, Clips.Fall }, { -3.5f, Clips.JumpDown }, { .5f, Clips.JumpTop }, { 3.5f, Clips.JumpUp } } },
        { .7f, new Blend("Jump") { { -12, Clips.Fall }, { -3.5f, leap }, { 1, Leads(Clips.HopUp, Clips.HopUpRight) } } },
        { 1.5f, new Blend("Jump") { { -12, Clips.Fall }, { -3.5f, leap }, { 1, Leads(Clips.BoundUp, Clips.BoundUpRight) } } },
    };

    /// <summary>With the leg that is in front just then.</summary>
    static Blend Leads(Clip left, Clip right) => new("JumpLeg") { { -.05f, left }, { .05f, right } };

    /// <summary>
    /// Made anew at each read, so what With adds goes into this outer blend and not into the shared
    /// jumps. The numbers -1 to 4 are taken here.
    /// </summary>
    public Motion InAir => With(new(BodyParameter.InAir)
    {
        { -1, IsHuman ? jumps : new Blend("Jump") { { -5, Clips.Fall }, { 2, Clips.JumpRise } } },
        { 0, new Blend("Input Amount") { { 0, Clips.TreadWater }, { 1, Clips.Swim } } },
        { 1, Clips.Hang }, { 2, Clips.Hover }, { 3, new Blend("Air Speed") { { 1, Clips.FreeFall }, { 2, Clips.HeadFirst } } },
        { 4, new Blend("Input Amount") { { 0, Clips.Hover }, { 1, Clips.Fly } } },
    }, m => m.InAir);
}
