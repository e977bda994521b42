/*
 * Loads the scene of belongings on its own and checks what a blow, a death or a throw does to the
 * player there. The constructor leaves that recipe alone on the build list, loads index 0 and lets
 * .6 s pass before it looks up `body`, which the tests then move and strike. Keys go in through
 * `Play` scripts, while blows and throws are dealt by direct calls.
 */
namespace HollowHunt.Tests;

/// <summary>Whoever is struck, dies or is thrown among the things to take along.</summary>
public class StruckInBelongingsTests : SceneTest
{
    readonly playerController body;

    public StruckInBelongingsTests()
    {
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(HollowHunt.Belongings.Recipe);
        Scenes.Load(0);
        Run(.6f);
        body = Scenes.Find<GuidedTour>().Get<playerController>();
    }

    [Theory, InlineData("blow"), InlineData("death")]
    public void Whoever_was_at_a_device_takes_a_step(string how)
    {
        var enemy = Add(new("Enemy"));
        List<string> used = [], holds = [];
        foreach (var prompt in Scenes.FindAll<deviceStringAction>())
        {
            // The list is drawn up once before the loop, so a prompt may be destroyed by the time
            // its turn comes.
            if (prompt == null || prompt.SceneObject.Tag != Usable.Tag || prompt.GetAbove<pickUpObject>() != null || prompt.GetAbove<Passage>() != null)
                continue;

            // one looks into a mirror from farther away
            foreach (float away in (float[])[.9f, 1.6f])
            {
                // The second distance is tried only if the first hasn't made this prompt the one
                // at hand.
                if (body.Get<usingDevicesSystem>().objectToUse == prompt.SceneObject) break;

                var before = prompt.Transform.Position - prompt.Transform.Forward * away;
                Play(FormattableString.Invariant($"at {before.X} .15 {before.Z} {prompt.Transform.Angles.Y}\n wait .5"));
            }
            Play("key E\n wait .8");
            // a fuse box has done all it does
            if (!body.usingDevice && !body.playerMenuActive) continue;

            used.Add(prompt.deviceName);
            enemy.Transform.Position = body.Transform.ToWorldPoint(new(0, 0, -1));
            if (how == "death") applyDamage.killCharacter(body.SceneObject);
            else applyDamage.checkToDamageQorvelCharacterExternally(12, body.SceneObject, enemy);
            // the dead come back
            Run(how == "death" ? 11 : 1.5f);
            Assert.False(body.playerMenuActive);
            var from = body.Transform.Position;
            // The text goes only into the failure message; what decides is whether .7 s of walking
            // back moves him at least .35.
            string told = Play("key S .7\n tell")[^1];
            if (Vector3.Distance(from, body.Transform.Position) < .35f) holds.Add($"{prompt.deviceName}: {told[..Math.Min(told.Length, 300)]}");
        }
        // Without the count the test would pass even if no device had taken hold of him.
        Assert.True(holds.Count == 0 && used.Count > 1, $"{string.Join('\n', holds)}\nof {string.Join(", ", used)}");
    }

    [Fact]
    public void Nobody_is_struck_while_he_reads_which_keys_he_has()
    {
        Play("key H\n wait .3");
        Assert.Equal((true, 0), (body.playerMenuActive, Time.Scale));
        Play("key H\n wait .3");
        Assert.Equal((false, 1), (body.playerMenuActive, Time.Scale));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_wall_hurts_whoever_is_thrown_against_it(bool stands)
    {
        body.Transform.SetPose(new(0, .03f, 0), Quaternion.Identity);
        // The wall is .5 deep around z 2.5, so its near face is at 2.25, in the way of a push
        // along z.
        if (stands) Add(new("Wall") { Position = new(0, 1.5f, 2.5f), Parts = [new BoxCollider { Size = new(4, 3, .5f) }] });
        Run(.5f);
        body.Get<ragdollActivator>().pushFullCharacter(new(0, 2.4f, 9));
        // he hasn't come down yet
        Run(.35f);
        float left = body.Get<health>().healthAmount;
        Assert.True(stands ? left is > 50 and < 92 : left == 100, $"{left}");
    }
}
