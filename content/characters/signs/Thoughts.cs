/*
 * Builds a hidden "?" and a hidden "!" over a character or machine and hands both to a
 * characterStateIconSystem, which is set to hide them again after 3 and 1.6 seconds.
 */
namespace HollowHunt;

/// <summary>Signs over somebody's head: he wonders, or he has seen somebody.</summary>
static class Thoughts
{
    /// <summary>
    /// The signs hang 0.6 m above the tip of the head in the skeleton, so a tip at 1.7 puts them at
    /// 2.3. The playerController keeps the system, as Slumber switches the icon off through it.
    /// </summary>
    public static void Show(SceneObject character) =>
        character.Get<playerController>().characterStateIconManager = Show(character, character.Get<Animator>().Skeleton.Tip(Bone.Head).Y + .6f);

    /// <summary>Signs over a machine.</summary>
    /// <param name="high">Metres from its foot to the signs.</param>
    public static characterStateIconSystem Show(SceneObject target, float high)
    {
        characterStateIconSystem signs = new()
        {
            characterStateInfoList = [Sign("Wondering", "?", new(1, .75f, .25f), 3), Sign("Surprised", "!", new(1, .22f, .1f), 1.6f)]
        };
        target.Add(signs);
        return signs;

        characterStateIconSystem.characterStateInfo Sign(string name, string sign, Color color, float seconds)
        {
            WorldText words = new() { Text = sign, Size = .95f, Color = color, FacesCamera = true };
            SceneObject icon = new(name) { Position = new(0, high, 0), Parts = [words] };
            // Switched off before it is hung up, so that no sign shows until its state is called
            // for.
            icon.Active = false;
            target.Add(icon);
            return new() { Name = name, iconGameObjectThirdPerson = icon, hideAfterTime = true, hideAfterTimeAmount = seconds };
        }
    }
}
