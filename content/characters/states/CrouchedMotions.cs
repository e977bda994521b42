/*
 * Builds the motions of a crouching body, one for steering and one for strafing, as blends that
 * set clips at points of two parameters. For people "Crouch ID" then chooses between the usual
 * blend and one with a gun. Whoever isn't human sniffs and crawls instead, and gets no armed
 * blend.
 */
namespace HollowHunt;

partial class BodyMotions
{
    static readonly Clip stalk = Armed(Clips.CrouchWalk), still = Clips.CrouchIdleArmed;

    /// <summary>
    /// Works on a copy, so the gait in Clips keeps its name and posture, and the armed one can be
    /// told from it by name.
    /// </summary>
    static Clip Armed(Gait gait) => gait with { Name = gait.Name + " Armed", Posture = Poses.CrouchedArmed };

    Clip Low => IsHuman ? Clips.CrouchIdle : Clips.Sniff;
    Clip Sneak => IsHuman ? Clips.CrouchWalk : Clips.Crawl;

    public Motion Crouched
    {
        get
        {
            // Sneaking sits at 0.5 of "Forward" or "Vertical" here, but at 1 of "Vertical Strafe"
            // in CrouchedStrafing.
            var steered = Steered(
                new("Turn", "Forward") { { 0, 0, Low }, { 0, .5f, Sneak }, { -1, 0, Clips.CrouchTurnLeft }, { 1, 0, Clips.CrouchTurnRight } },
                new("Horizontal", "Vertical")
                {
                    { 0, 0, Low }, { -1, 0, Clips.CrouchTurnLeft }, { 1, 0, Clips.CrouchTurnRight }, { 0, -1, Clips.CrouchWalkBack }, { 0, .5f, Sneak }
                });
            if (!IsHuman) return Variants(BodyParameter.Crouches, steered, m => m.Crouching);

            var ways = With(new(BodyParameter.Crouches) { { 0, steered } }, m => m.Crouching);
            // Only people get this one, beside the usual blend at 0.
            ways.Add(Holds.LowWithGun, new Blend("Turn", "Forward")
            {
                { 0, 0, still }, { 0, .5f, stalk }, { -1, 0, Armed(Clips.CrouchTurnLeft) }, { 1, 0, Armed(Clips.CrouchTurnRight) }
            });
            return ways;
        }
    }

    public Motion CrouchedStrafing
    {
        get
        {
            Blend usual = new("Horizontal Strafe", "Vertical Strafe")
            {
                { 0, 0, Low }, { 0, 1, Sneak }, { 0, -1, Clips.CrouchWalkBack }, { 1, 0, Clips.CrouchStrafeRight }, { -1, 0, Clips.CrouchStrafeLeft },
            };
            return !IsHuman ? usual : new Blend(BodyParameter.Crouches)
            {
                { 0, usual },
                {
                    Holds.LowWithGun, new Blend("Horizontal Strafe", "Vertical Strafe")
                    {
                        { 0, 0, still }, { 0, 1, stalk }, { 0, -1, Armed(Clips.CrouchWalkBack) }, { 1, 0, Armed(Clips.CrouchStrafeRight) },
                        { -1, 0, Armed(Clips.CrouchStrafeLeft) },
                    }
                },
            };
        }
    }
}
