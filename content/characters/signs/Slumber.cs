namespace HollowHunt;

/// <summary>Shows over somebody of the AI that he was put to sleep, and how soon he wakes: white letters turn red.</summary>
static class Slumber
{
    static readonly SceneObject letter = new("Asleep") { new WorldText { Text = "Z", Size = .3f, FacesCamera = true } };

    public static void Give(SceneObject character)
    {
        var life = character.Get<health>();
        sleepingStateIconSystem icons = new()
        {
            lifeTime = 2.4f, spawnRate = .7f, maxNumberOfIconsAtTime = 4, increaseSizeSpeed = .35f, spawnPositionOffset = .25f,
            movementSpeed = 1, verticalSpeed = .42f, horizontalMovementAmount = .22f, horizontalMovementSpeed = 3, changeTextColorToDuration = true,
            sleepIcon = letter, healthManager = life,
        };
        SceneObject above = new("Sleep") { icons };
        // he falls, and they rise over his head wherever that is
        character.Transform.FindBelow(Skeleton.NameOf(Bone.Head)).SceneObject.Add(above);
        life.useEventOnSedate = true;
        life.sedateStartEvent.Add(icons.setSleepState, true);
        life.sedateStartEvent.Add(character.Get<playerController>().disableCharacterStateIcon);
        life.sedateEndEvent.Add(icons.setSleepState, false);
    }
}
