/*
 * Checks how outlineObjectSystem changes the shaders of a chest and gives them back. The
 * constructor builds the chest with two materials, a handle that is to be ignored, and two players
 * who can ask for the line. The tests change the state through Line or the system's own methods
 * and compare with AssertLooks.
 */
namespace HollowHunt.Tests;

public class OutlineTests : SceneTest
{
    readonly Material wood = new() { Color = new(.5f, .4f, .3f) }, glass = new(Shader.LitTransparent);
    readonly MeshRenderer body = new(), handle = new();
    readonly outlineObjectSystem outline = new() { useMeshesToIgnore = true };
    readonly playerController ada = new(), bob = new();

    public OutlineTests()
    {
        (body.Materials, handle.Materials) = ([wood, glass], [wood]);
        SceneObject ignored = new("Handle") { handle };
        outline.meshesToIgnore.Add(ignored.Transform);
        Add(new("Chest") { outline, body, ignored });
        Add(new("Ada") { ada });
        Add(new("Bob") { bob });
    }

    void AssertLooks(Shader first, Shader second)
    {
        Assert.Equal((first, second), (body.Materials[0].Shader, body.Materials[1].Shader));
        Assert.Equal(Shader.Lit, handle.Material.Shader);
        // The wood is used by the chest and its handle alike. It must stay as it was even while
        // the chest shows another shader, so the change may not be made on the shared material.
        Assert.Equal(Shader.Lit, wood.Shader);
    }

    void Line(bool state, playerController who) => outline.setOutlineState(state, Shader.Outlined, .03f, new(1, 0, 0), who);

    [Fact]
    public void The_line_stays_until_the_last_one_lets_go()
    {
        Line(true, ada);
        Line(true, bob);
        Line(false, ada);
        AssertLooks(Shader.Outlined, Shader.Outlined);
        Assert.Equal(.03f, body.Materials[0].GetFloat("_Outline"));
        Line(false, bob);
        AssertLooks(Shader.Lit, Shader.LitTransparent);

        // whoever is gone holds on to nothing
        Line(true, ada);
        // Ada goes without letting go of the line. Bob's release then has to count as the last
        // one, or the chest would keep its line for good.
        ada.SceneObject.DestroyNow();
        Line(true, bob);
        Line(false, bob);
        AssertLooks(Shader.Lit, Shader.LitTransparent);
    }

    [Fact]
    public void What_was_see_through_has_its_line_again_and_nothing_remains_at_the_end()
    {
        Line(true, ada);
        outline.setTransparencyState(true, Shader.Stippled, .4f);
        AssertLooks(Shader.Stippled, Shader.Stippled);
        Assert.Equal(.4f, body.Materials[0].Color.A);
        outline.setTransparencyState(false, null, 1);
        // Ada has never let go, so the end of the transparency must bring back the line and not
        // the first shaders.
        AssertLooks(Shader.Outlined, Shader.Outlined);
        Assert.Equal(1, body.Materials[0].Color.A);

        outline.disableOutlineAndRemoveUsers();
        AssertLooks(Shader.Lit, Shader.LitTransparent);
        // Once the users have been removed for good, a new request changes nothing.
        Line(true, bob);
        AssertLooks(Shader.Lit, Shader.LitTransparent);
    }

    [Fact]
    public void A_passing_line_counts_real_seconds_from_the_last_call()
    {
        (outline.customShader, outline.customActiveDuration) = (Shader.OutlinedThrough, 1);
        // Game time stands still, so a duration counted in it would never run out.
        Time.SetPace(this, 0);
        outline.enableCustomOutlineStateTemporaly();
        Run(.7f);
        outline.enableCustomOutlineStateTemporaly();
        // This is 1.4 seconds after the first call but only .7 after the second, so the line is
        // still there. Another .5 makes 1.2, and it is gone.
        Run(.7f);
        AssertLooks(Shader.OutlinedThrough, Shader.OutlinedThrough);
        Run(.5f);
        AssertLooks(Shader.Lit, Shader.LitTransparent);
    }
}
