/*
 * Tests the merry-go-round in a built yard, with the player led by scripted input through Play.
 * The ride turns slowly while nobody is near, stops for a player who approaches and turns faster
 * once he sits on a horse. GetOn checks that whole sequence and is repeated after he leaves by key
 * and again before he is killed in the saddle, so an earlier ride must leave the saddle usable.
 */
namespace HollowHunt.Tests;

public class CarouselTests : SceneTest
{
    [Fact]
    public void It_stands_still_for_whoever_comes_and_turns_with_him_until_he_gets_off_or_dies()
    {
        foreach (var part in Yard.Build(new Carousel(), new Driving())) Add(part);
        Run(1);
        var who = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        var ride = Scenes.Find<MerryGoRound>();
        float Turned(float seconds)
        {
            float before = ride.Transform.Angles.Y;
            Run(seconds);
            return MathF.Abs(Maths.AngleBetween(before, ride.Transform.Angles.Y));
        }
        Assert.InRange(Turned(1), 5, 12);

        void GetOn(string way = "at -5.6 .5 9.5 -90\nwait 4\nwalk -7.2 10.3\nwait .3")
        {
            Play(way);
            // The comparison has no tolerance: the ride must be at a complete stop before he
            // presses the key.
            Assert.Equal(0, Turned(.5f));
            Play("key E\nwait 6");
            Assert.True(who.driving && mainRiderSystem.Of(who.currentVehicle) is QorvelSimpleRiderSystem { isBeingDriven: true });
            var horse = who.currentVehicle.Transform;
            Assert.InRange(Turned(1), 20, 32);
            // Heights are dropped because the rider's origin and the horse's need not be level.
            Assert.InRange(Vector3.Distance(horse.Position.WithY(0), who.Transform.Position.WithY(0)), 0, .3f);
        }
        GetOn();
        // a wooden horse has no pedals
        Play("pad LeftBumper down\npad Back\npad LeftBumper up\nwait .3");
        string keys = string.Concat(Scenes.FindAll<KeyGroup>().Where(group => group.name.Color == Look.Bone).Select(group => group.lines));
        Assert.Contains("Leave Vehicle", keys);
        Assert.DoesNotContain("Accelerate", keys);
        Play("pad B\nwait .3\nkey E\nwait 4");
        Assert.False(who.driving);
        Assert.InRange(who.Transform.Position.Y, -.1f, .6f);

        // from here the horse lies behind him as he climbs on
        GetOn("at -7.79 .5 6.6 -7\nwait 3");
        Play("key E\nwait 4");
        Assert.False(who.driving);

        GetOn();
        who.Get<health>().killCharacter();
        Run(1);
        // His death must free the saddle as well as the rider, or the ride would still count as
        // driven.
        Assert.False(who.driving || ride.saddles.Exists(saddle => saddle.isBeingDriven));
    }
}
