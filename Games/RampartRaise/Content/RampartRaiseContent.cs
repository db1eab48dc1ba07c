namespace Quandrel.RampartRaise.Content;

using Quandrel.Prototype;
using Quandrel.Runtime;

/// <summary>Both wars of the forts. Each begins with one rival who still has everything to build; later they are faster, and ahead.</summary>
public sealed class RampartRaiseContent : Runtime.Content
{
    /// <summary>So often the harder battles come round before the first one, which is a lesson, is fought again.</summary>
    private const int Rounds = 30;

    private static readonly (Battlefield Field, Opposition Rivals)[]
        InTheHarbour =
        [
            (Moorings.Field, new(1, 2) { ReachPerBlock = 1.1f }),
            (Moorings.OtherSide, new(2, 2.1f) { News = "Two rivals! Take the free ship!", NamesFreeSite = true }),
            (Moorings.SnowedIn, new(2, 2.7f) { News = "Take the tower in the middle!", NamesFreeSite = true, Crews = [Crew.Bunny, Crew.Wizard] }),
            (Moorings.ByNight, new(2, 2.9f, 1) { News = "Their towers stand already!", Crews = [Crew.Sleeper, Crew.King] }),
            (Moorings.InTheStorm, new(2, 2.8f, 1) { News = "The storm brings many bricks!", Crews = [Crew.Frog, Crew.Cook] }),
        ],

        // Two rivals on three islands would shoot each other, whatever the player does.
        OnTheAtoll =
        [
            (Atoll.Without(2, Atoll.Field), new(1, 2) { ReachPerBlock = 1.1f }),
            (Atoll.Without(2, Atoll.At(Hours.Morning)), new(1, 2.3f) { News = "Take the middle island!", NamesFreeSite = true, Crews = [Crew.Cook] }),
            (Atoll.Without(1, Atoll.At(Hours.Sunset, -Atoll.Heading)), new(1, 2.6f) { News = "He comes from the left!", IsViking = true }),
            (Atoll.At(Hours.Storm), new(1, 3) { News = "The left island is free!", NamesFreeSite = true, LeavesOutpost = true, Crews = [Crew.Frog] }),
        ];

    public override void Register()
    {
        Register("rampartraiseboats", "RampartRaise/Harbour", InTheHarbour);
        Register("rampartraiseisland", "RampartRaise/Atoll", OnTheAtoll);
    }

    private static void Register(string game, string scene, (Battlefield, Opposition)[] battles)
    {
        List<string> names = [];
        for (int i = 0; i < battles.Length; i++)
        {
            var (field, rivals) = battles[i];
            names.Add($"{scene} {i + 1}");
            Assets.RegisterScene(names[i], () => BattleScene.Build(field, rivals));
        }

        List<string> order = [names[0], .. Enumerable.Repeat(names.Skip(1), Rounds).SelectMany(static round => round)];
        Assets.Register(game + "/Config", () => new PrototypeConfig { _gameId = game, _levelSceneNames = order }, PrototypeConfig.LABEL);
    }
}
