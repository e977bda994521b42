using Engine;

namespace HollowHunt.Tests;

public class AnimatorTests
{
    public AnimatorTests() => GameLoop.Reset();

    static Clip Still(string name, float height, float length = 1, bool loops = true, Vector3 covers = default, params ClipEvent[] events) =>
        new(name, length, loops, _ => Pose.Standing with { Hips = new(0, height, 0) }, t => new(covers * t / length), events);

    static Animator Animate(StateMachine machine, params Behaviour[] neighbours)
    {
        Animator animator = new() { Machine = machine };
        SceneObject body = new("Body") { animator };
        foreach (var neighbour in neighbours) body.Add(neighbour);
        Scenes.Current.Add(body);
        return animator;
    }

    static StateMachine Walker() => new()
    {
        Parameters = { "Speed", "Crouch", "Mode" },
        Triggers = { "Jump" },
        Layers =
        {
            new("Base")
            {
                new State("Standing", Still("stand", 0)) { new("Crouching", .2f, "Crouch"), new("Jumping", .1f, "Jump", "Mode != 3") },
                new State("Crouching", Still("crouch", -.4f)) { Tag = "Low" },
                new State("Jumping", Still("jump", .3f, .5f, false)) { new("Standing", .1f) { After = .8f } },
            },
        },
    };

    [Fact]
    public void A_state_machine_goes_where_its_conditions_lead()
    {
        var animator = Animate(Walker());
        Assert.True(animator.CurrentState().Is("Standing"));

        animator.SetTrigger("Jump");
        animator.SetInteger("Mode", 3);
        animator.Advance(.01f);
        Assert.False(animator.IsInTransition());
        Assert.True(animator.GetBool("Jump"));

        animator.SetInteger("Mode", 2);
        animator.Advance(.01f);
        Assert.True(animator.IsInTransition() && animator.NextState().Is("Jumping"));
        Assert.False(animator.GetBool("Jump"));
    }
}
