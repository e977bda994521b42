/*
 * Checks the survivor's real state machine from outside, through the parameters a playerController
 * would set. One test reads the names from the controller's fields and looks each up in the
 * animator. The other leads a character through crouching, falling, landing, dying and getting up,
 * judging by the state's name and the height of the head. Pass moves time in steps of .02 s.
 */
using System.Reflection;

namespace HollowHunt.Tests;

public class CharacterStatesTests
{
    readonly Animator animator = new() { Machine = Survivor.Creature.States };

    public CharacterStatesTests() => Scenes.Current.Add(new SceneObject("Body") { animator });

    void Pass(float seconds)
    {
        // The small remainder keeps rounding from adding a step: .1 s makes five.
        for (; seconds > .001f; seconds -= .02f) animator.Advance(.02f);
    }

    [Fact]
    public void Whatever_a_character_controller_tells_is_known()
    {
        playerController controller = new();
        // Fields are picked by type and by the end of their name, so a new one named in this
        // manner is checked without a change here. A layer's index must be above 0, so a name that
        // leads to the base layer fails too.
        foreach (var field in typeof(playerController).GetFields(BindingFlags.Instance | BindingFlags.Public).Where(f => f.FieldType == typeof(string)))
        {
            string name = (string)field.GetValue(controller);
            if (field.Name.EndsWith("LayerName")) Assert.True(animator.LayerIndex(name) > 0, name);
            else if (field.Name.EndsWith("AnimatorName")) Assert.True(animator.HasParameter(name), name);
        }
    }

    [Fact]
    public void A_character_stands_runs_jumps_lands_dies_and_gets_up()
    {
        // The stages build on each other: each begins in the state and with the parameters the
        // last one left, so they can't be reordered.
        Pass(.1f);
        Assert.True(animator.CurrentState().Is("Grounded"));

        animator.SetBool("Crouch", true);
        Pass(.4f);
        Assert.True(animator.CurrentState().Is("Crouched"));
        Assert.InRange(animator.GetBone(Bone.Head).Position.Y, .8f, 1.4f);
        animator.SetBool("Crouch", false);
        Pass(.4f);

        animator.SetBool("OnGround", false);
        animator.SetFloat("Air ID", -1);
        Pass(.6f);
        Assert.True(animator.CurrentState().Is("Airborne"));
        animator.SetBool("OnGround", true);
        animator.SetFloat("Jump", -8);
        Pass(.1f);
        Assert.True(animator.CurrentState().Is("Landing"));
        // No parameter changes here, so Landing has to end by itself within the second.
        Pass(1);
        Assert.True(animator.CurrentState().Is("Grounded"));

        animator.SetBool("Dead", true);
        Pass(2.5f);
        Assert.True(animator.CurrentState().Is("Dead"));
        Assert.InRange(animator.GetBone(Bone.Head).Position.Y, 0, .4f);
        // Dead is cleared before the time passes, so that getting up isn't held by the condition
        // that led into Dead.
        animator.SetBool("Dead", false);
        animator.SetBool("Get Up From Belly", true);
        Pass(2.4f);
        Assert.True(animator.CurrentState().Is("Grounded"));
        Assert.InRange(animator.GetBone(Bone.Head).Position.Y, 1.4f, 1.7f);
    }
}
