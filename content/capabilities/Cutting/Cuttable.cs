/*
 * Marks a character and the limbs of its ragdoll as surfaces that can be sliced, all tied to one
 * slice system on the character.
 */
namespace HollowHunt;

/// <summary>Somebody who dies of a single cut, and shows where.</summary>
public static class Cuttable
{
    public static void Give(SceneObject character)
    {
        simpleSliceSystem body = new() { objectToSlice = character };
        character.Add(body);
        body.mainSurfaceToSlice = Skin(character);
        // The limbs are read from the ragdollActivator, so it has to be on the character, with its
        // list filled, before Give.
        foreach (var limb in character.Get<ragdollActivator>().colliderBodyParts) Skin(limb.SceneObject);

        surfaceToSlice Skin(SceneObject part)
        {
            surfaceToSlice skin = new()
            {
                objectIsCharacter = true, mainSimpleSliceSystem = body, useParticlesOnSlice = true, particlesOnSlicePrefab = Effects.HitFlesh
            };
            part.Add(skin);
            return skin;
        }
    }
}
