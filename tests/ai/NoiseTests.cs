/*
 * Drops a bottle 7 m behind a monster and checks that the collision multiplier decides whether the
 * monster starts to look into the noise.
 */
namespace HollowHunt.Tests;

public class NoiseTests : SceneTest
{
    [Theory, InlineData(0, false), InlineData(2, true)]
    public void What_hits_harder_is_heard_from_further_away(float multiplier, bool heard)
    {
        Add(new("Factions") { Factions.Make() });
        Hunter.AddGround();
        var (monster, who) = AiTemplate.Make(Porter.Creature);
        var body = who.Transform;
        body.Position = new(0, 0, 7);
        body.Rotation = Quaternion.Identity;
        Add(monster);
        Add(new("Bottle")
        {
            new noiseSystem
            {
                // The monster stands 7 m off and noiseRadius is 3, so the plain radius falls short
                // of it and the multiplier has to make up the rest.
                useNoise = true, usedOnRigidbody = true, noiseRadius = 3, useNoiseDetection = true, noiseDetectionLayer = Layers.Everything,
                noiseDecibels = 100, useRigidbodyCollisionSpeed = true, collisionNoiseMultiplier = multiplier, maxCollisionSpeedValue = 10
            },
            new Body(), new SphereCollider { Radius = .1f }
        }).Transform.Position = new(0, 3, 0);
        Run(2);
        Assert.Equal(heard, body.SceneObject.Get<findObjectivesSystem>().checkingNoiseActive);
    }
}
