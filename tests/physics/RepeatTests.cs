/*
 * Proves that the physics comes out the same, bit for bit, in separate processes. The test starts
 * its own assembly many times with an environment variable set. In such a process the module
 * initializer Answer plays the crowd, prints a hash of what happened and ends the process before
 * its normal entry point runs. Without the variable Answer returns at once, so the ordinary test
 * run goes on. The test then demands that the printed hashes are one and the same.
 */
using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace HollowHunt.Tests;

public class RepeatTests
{
    const int Programs = 20;
    const string Asked = "HOLLOW_HUNT_CROWD";

    [Fact]
    public void A_crowd_goes_the_same_way_in_every_program()
    {
        var answers = new string[Programs];
        // Up to six processes run at a time. Each call writes only its own place in the array, so
        // no lock is needed.
        Parallel.For(0, Programs, new ParallelOptions { MaxDegreeOfParallelism = 6 }, i => answers[i] = Ask());
        // The pattern matters as much as the sameness: programs that all failed and printed
        // nothing would agree with each other, too.
        Assert.Matches("^[0-9A-F]{16}$", Assert.Single(answers.Distinct()));
    }

    static string Ask()
    {
        ProcessStartInfo start = new("dotnet", [typeof(RepeatTests).Assembly.Location]) { RedirectStandardOutput = true };
        start.Environment[Asked] = "1";
        using var program = Process.Start(start);
        // The output is read to its end before the wait, since a child that fills the pipe would
        // otherwise block while its parent waits for it.
        string answer = program.StandardOutput.ReadToEnd();
        program.WaitForExit();
        return answer.Trim();
    }

    /// <summary>When it is asked for, the program does nothing else.</summary>
    [ModuleInitializer]
    internal static void Answer()
    {
        if (Environment.GetEnvironmentVariable(Asked) is null) return;

        Console.WriteLine(Crowd.Play());
        Environment.Exit(0);
    }

    /// <summary>Things of all shapes fall onto each other, onto a chain and onto ground that moves.</summary>
    static class Crowd
    {
        const int Things = 40, Steps = 50;

        static ulong way = 14695981039346656037;

        public static string Play()
        {
            Scenes.Current.Add(
                new("Ground") { new MeshCollider { Mesh = new MeshBuilder().Quad(new(-9, 0, -9), new(-9, 1, 9), new(9, 0, 9), new(9, .5f, -9)).Build() } });
            Body mill = new() { IsKinematic = true };
            Scenes.Current.Add(new("Mill") { mill, new BoxCollider { Size = new(5, .5f, .5f) } });
            List<Body> bodies = [];
            for (int i = 0; i < Things; i++)
            {
                Collider form = (i % 3) switch
                {
                    0 => new SphereCollider { Radius = .4f },
                    1 => new BoxCollider { Size = new(.7f) },
                    _ => new CapsuleCollider { Radius = .3f, Height = 1.2f }
                };
                // Five things make a row and each row lies .6 higher, since i / 5 is a
                // whole-number division. Number 7 gets X -.4, height 2.1 and Z 1.1.
                SceneObject thing = new("Thing")
                {
                    Position = new(i % 5 * .8f - 2, 1.5f + i / 5 * .6f, i % 4 * .7f - 1),
                    Parts = [new Body { Mass = 1 + i % 7 }, form, new Witness { Number = i }]
                };
                // Numbers 1 to 5 each hang on the one before, which is still the last in the list
                // because the new body is added after this line. That makes a chain of six.
                if (i is > 0 and < 6) thing.Add(new CharacterJoint { ConnectedBody = bodies[^1] });
                bodies.Add(thing.Get<Body>());
                Scenes.Current.Add(thing);
            }
            for (int step = 0; step < Steps; step++)
            {
                // The mill is kinematic and turns 3 degrees further in each step, pushing whatever
                // lies in its way.
                mill.MoveRotation(Quaternion.Euler(0, step * 3, 0));
                GameLoop.Frame(Time.PhysicsStep);
                foreach (var body in bodies) Note(body.Position);
            }
            return way.ToString("X16");
        }

        /// <summary>
        /// Mixing in by xor and then multiplying makes the order count as well as the numbers, and
        /// the product simply wraps around at 64 bits.
        /// </summary>
        static void Note(int number) => way = (way ^ (uint)number) * 1099511628211;

        static void Note(Vector3 place)
        {
            // The raw bits are taken, so a difference in the last digit of a single coordinate
            // changes the answer.
            for (int i = 0; i < 3; i++) Note(BitConverter.SingleToInt32Bits(place[i]));
        }

        sealed class Witness : Behaviour
        {
            public int Number;
            /// <summary>
            /// Contacts are noted as they are reported, so the same contacts in another order give
            /// another answer.
            /// </summary>
            protected override void OnContactEnter(Contact contact) => Note(Number);
        }
    }
}
