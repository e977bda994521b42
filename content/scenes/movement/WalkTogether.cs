/*
 * Builds the yard with followers and what they have to get through, such as doors, narrow rooms,
 * ladders and platforms, then adds a car at z 14 and a hostile fist fighter far off at z 75.
 */
namespace HollowHunt;

/// <summary>Companions, and whatever they have to get through with somebody.</summary>
static class WalkTogether
{
    public static readonly SceneRecipe Recipe = new("Companions", static () =>
    {
        var car = Estate.Make();
        car.Transform.Position = new(0, .1f, 14);
        return
        [
            .. Yard.Build(new Followers(), new DoorsAndHiding(), new GettingAbout(), new NarrowRooms(), new Ladders(), new Platforms(), new Driving(),
                new Playground(), new Belongings(), new FireWeapons()), car, Fighter.Make(Fighter.Fists, isFriend: false, new(0, 0, 75), 180)
        ];
    });
}
