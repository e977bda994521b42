/*
 * Moves monsters that aren't hostile to the survivors from the enemies of a manageAITarget to its
 * notEnemies in each frame, and reports them anew once that changes.
 */
namespace HollowHunt;

/// <summary>Monsters that leave everybody alone are left alone.</summary>
public class SparesThePeaceful : Behaviour
{
    public manageAITarget eyes;

    protected override void OnFrame()
    {
        // Backwards, since entries leave the list on the way.
        for (int i = eyes.enemies.Count - 1; i >= 0; i--)
        {
            var other = eyes.enemies[i];
            if (!IsPeaceful(other)) continue;

            eyes.removeEnemy(other);
            eyes.fullEnemyList.Remove(other);
            eyes.notEnemies.Add(other);
        }
        for (int i = eyes.notEnemies.Count - 1; i >= 0; i--)
            if (!IsPeaceful(eyes.notEnemies[i])) eyes.enemyDetected(eyes.notEnemies[i]);
    }

    static bool IsPeaceful(SceneObject other) => other != null && other.Get<characterFactionManager>() is { factionName: Factions.Monsters } side
        && !side.isCharacterEnemy(Factions.Survivors);
}
