namespace HollowHunt.Tests;

public class StagingTests : SceneTest
{
    [Fact]
    public void A_face_is_shown_where_nothing_is_before_it_and_nobody_is_moved_for_that()
    {
        // a wall right before the killer, and one on his left
        Add(new("Walls")
        {
            new BoxCollider { Size = new(8, 3, .2f), Center = new(0, 1.5f, .5f) }, new BoxCollider { Size = new(.2f, 3, 8), Center = new(-.6f, 1.5f, 0) }
        });
        SceneObject killer = new("Killer");
        Camera eye = new() { Enabled = false };
        Add(new("Killer and eye") { killer, new SceneObject("Eye") { eye } });
        RunFrame();

        Vector3 face = new(0, 1.6f, .1f);
        Staging staging = new()
        {
            Eye = eye, Killer = killer.Transform, Face = face, Looks = Vector3.UnitZ, Distance = .5f, FarAt = static (_, room) => MathF.Min(room, .5f),
            Moments = [new(0, face, [face])]
        };
        var shot = staging.Find(new Vector3(0, 0, 3));
        var looks = shot.Turn * Vector3.UnitZ;
        Assert.True(shot.Room >= .5f, $"only {shot.Room:0.00} m are free");
        Assert.True(looks.Z < .5f && looks.X > -.5f, $"it looks to {looks:0.0}, into a wall");
        Assert.Equal((Vector3.Zero, Quaternion.Identity), (killer.Transform.Position, killer.Transform.Rotation));
    }
}
