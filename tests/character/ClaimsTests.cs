/*
 * Checks who may hold the player back and for how long. Holders are empty Mode components that
 * take claims on a playerController; Steps then tells by actual walking whether he is free. What
 * he is at, read from hub.Now, follows from the same claims, and both a holder's end and a revival
 * have to clear what was held. xUnit builds the class anew for each case, so no claim outlives its
 * test.
 */
namespace HollowHunt.Tests;

/// <summary>Somebody who is wanted by several at once.</summary>
public class ClaimsTests : SceneTest
{
    readonly playerController who = new();

    public ClaimsTests()
    {
        Add(new("Ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(100, 1, 100) }] });
        Add(PlayerTemplate.Make(who, fromBehind: true));
        Run(.5f);
    }

    sealed class Mode : Behaviour;

    static Mode Begin() => Add(new("Mode") { new Mode() }).Get<Mode>();

    /// <summary>
    /// Pushes the stick for .6 s, then lets him come to rest for .4 s, so that the next call starts
    /// from a standstill; .4 m is enough to count as walking.
    /// </summary>
    bool Steps()
    {
        var from = who.Transform.Position;
        who.playerInput.overrideInputValues(0, 1, true);
        Run(.6f);
        who.playerInput.overrideInputValues(0, 0, false);
        Run(.4f);
        return Vector3.Distance(from, who.Transform.Position) > .4f;
    }

    [Theory, InlineData("gives him back"), InlineData("is switched off"), InlineData("is put away"), InlineData("is destroyed")]
    public void He_walks_again_when_the_last_one_who_held_him(string end)
    {
        Mode first = Begin(), last = Begin();
        who.Take(first, Claim.Movement);
        who.Take(last, Claim.Movement | Claim.View);
        // Asking again for less does not shrink the claim: View is still listed below.
        who.Take(last, Claim.Movement);
        Assert.False(Steps());

        who.GiveBack(first);
        // nobody gives back what somebody else holds
        who.GiveBack(first);
        who.changeScriptState(true);
        Assert.False(Steps());
        Assert.Equal("Mode (Mode): Movement, View", who.Claims.ToString());

        if (end == "gives him back") who.GiveBack(last);
        else if (end == "is switched off") last.Enabled = false;
        else if (end == "is put away") last.SceneObject.Active = false;
        else last.SceneObject.Destroy();
        Assert.True(Steps());

        // who comes back has to ask again
        if (last != null) last.SceneObject.Active = last.Enabled = true;
        Assert.True(Steps());
    }

    [Fact]
    public void His_keys_mean_what_the_one_who_holds_him_says()
    {
        var hub = who.Get<playerComponentsManager>();
        Assert.Equal(While.Usual & ~While.InAir & ~While.BladeAtHand, hub.Now);

        Mode wall = Begin(), page = Begin();
        who.Take(page, Claim.View, While.Menu);
        who.Take(wall, Claim.Movement, While.Climbing | While.Device);
        // Menu hides Device although the page asked first, while Climbing stands beside both;
        // Device comes back once the page lets go.
        Assert.Equal(While.Climbing | While.GunAtHand | While.Menu, hub.Now);

        // a part of it given back changes nothing about what he is at
        who.Claims.GiveBack(wall, Claim.Movement);
        who.GiveBack(page);
        Assert.Equal(While.Climbing | While.GunAtHand | While.Device, hub.Now);

        // whoever dies on a wall hangs there no more, but keeps what he has in his hands
        who.Take(wall, Claim.Movement, While.Blade);
        who.Get<health>().killCharacter();
        Run(.1f);
        Assert.Equal(While.Blade, hub.Now & (While.Climbing | While.Device | While.AnyHands));
    }

    [Fact]
    public void Who_stands_up_from_the_dead_is_held_by_nobody()
    {
        var body = who.Get<ragdollActivator>();
        // This holder stays alive and enabled, so only the revival can have emptied the claims.
        who.Take(Begin(), Claim.Movement | Claim.Keys | Claim.Attention);
        who.Get<health>().killCharacter();
        Run(3);
        Assert.False(Steps());

        body.getUp();
        RunUntil(() => !who.isDead);
        Assert.Equal("", who.Claims.ToString());
        Assert.True(Steps());
    }
}
