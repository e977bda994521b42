/*
 * Hangs a dissolveObject with this area's shader, texture, colour and timing on whoever enters,
 * and starts it at once. The component itself shows who has had it, so a later effect adds no
 * second one.
 */
namespace Qorvel;

/// <summary>Dissolves whoever comes in, once.</summary>
public class applyDissolveOnArea : applyEffectOnArea
{
    public Shader shaderToApply;
    public Texture dissolveTexture;
    public Color dissolveColor;
    public float dissolveColorAlpha;
    /// <summary>Seconds.</summary>
    public float timeToDestroyObject;
    public float dissolveSpeed = .2f;

    protected override void applyEffect(SceneObject objectToAffect)
    {
        if (objectToAffect.Get<dissolveObject>() is not null)
        {
            // With an effect rate the target would otherwise come up again at each turn.
            removeDetectedObject(objectToAffect);
            return;
        }

        dissolveObject dissolve = new()
        {
            shaderToApply = shaderToApply, dissolveTexture = dissolveTexture, dissolveColor = dissolveColor, dissolveColorAlpha = dissolveColorAlpha,
            timeToDestroyObject = timeToDestroyObject, dissolveSpeed = dissolveSpeed,
        };
        objectToAffect.Add(dissolve);
        dissolve.activateDissolve(objectToAffect);
    }
}
