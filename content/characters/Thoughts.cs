namespace HollowHunt;

/// <summary>Signs over somebody's head: he wonders, or he has seen somebody.</summary>
static class Thoughts
{
    public static void Show(SceneObject character)
    {
        float high = character.Get<Animator>().Skeleton.Tip(Bone.Head).Y + .6f;
        characterStateIconSystem signs = new()
        {
            characterStateInfoList = [Sign("Wondering", "?", new(1, .75f, .25f), 3), Sign("Surprised", "!", new(1, .22f, .1f), 1.6f)]
        };
        character.Add(signs);
        character.Get<playerController>().characterStateIconManager = signs;

        characterStateIconSystem.characterStateInfo Sign(string name, string sign, Color color, float seconds)
        {
            WorldText words = new() { Text = sign, Size = .95f, Color = color, FacesCamera = true };
            SceneObject icon = new(name) { Position = new(0, high, 0), Parts = [words] };
            icon.Active = false;
            character.Add(icon);
            return new() { Name = name, iconGameObjectThirdPerson = icon, hideAfterTime = true, hideAfterTimeAmount = seconds };
        }
    }
}
