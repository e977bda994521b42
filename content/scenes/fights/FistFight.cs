namespace HollowHunt;

/// <summary>Two people who take turns: one strikes all his blows, the other takes them, blocks or turns one aside. To see how blows are felt.</summary>
public static class FistFight
{
    public static readonly SceneRecipe Recipe = new("Fist fight", Build);

    static IEnumerable<SceneObject> Build()
    {
        foreach (var part in Marquee.Build(default)) yield return part;
        closeCombatSystem one = Make(-.6f, 90), other = Make(.6f, -90);
        yield return one.SceneObject;
        yield return other.SceneObject;
        yield return new("Turns") { new Turns { fighters = [one, other] } };
        var eyes = Stage.Eyes(new(.3f, 1.15f, -4.4f), new(1, 0, 0), 36);
        yield return new("Told") { new Canvas(), LifeBar.Watch(eyes) };
        yield return eyes;
    }

    static closeCombatSystem Make(float x, float heading)
    {
        var character = StandIn.Make(Survivor.Creature, new(x, 0, 0));
        character.Transform.LocalAngles = new(0, heading, 0);
        var combat = Fighting.Give(character);
        combat.activateCloseCombatSystemAtStart = true;
        return combat;
    }

    sealed class Turns : Behaviour
    {
        /// <summary>Seconds for each.</summary>
        const float Turn = 8;

        public closeCombatSystem[] fighters;
        int turn = -1;

        protected override void OnFrame()
        {
            int now = (int)(Time.Now / Turn);
            float since = Time.Now - now * Turn;
            var (strikes, takes) = (fighters[now % 2], fighters[(now + 1) % 2]);
            // who has been struck stands where he was again, and faces the other
            if (now != turn && since > 1)
            {
                turn = now;
                foreach (var (who, to) in new[] { (strikes, takes), (takes, strikes) })
                {
                    who.Get<matchPlayerToTargetSystem>().clearAllCharactersAround();
                    who.Get<matchPlayerToTargetSystem>().addCharacterAround(to.Transform);
                    who.Transform.Rotation = Quaternion.Look((to.Transform.Position - who.Transform.Position).WithY(0));
                }
                for (int i = 0; i < Blow.Fists.Length; i++) strikes.inputAttack(Fighting.Combo);
            }
            // every other time he has his arms up for the second blow
            bool covered = now % 4 is 2 or 3 && since is > 1.3f and < 2.6f;
            if (covered != takes.blockActive) takes.setBlockStateWithoutInputCheck(covered);
        }
    }
}
