namespace Quandrel.RampartRaise.Content;

using Quandrel.Prototype;
using Quandrel.Runtime;

/// <summary>Both wars of the forts. Each begins with one rival who still has everything to build; later they are faster, and ahead.</summary>
public sealed class RampartRaiseContent : Runtime.Content
{
    /// <summary>So often the harder battles come round before the first one, which is a lesson, is fought again.</summary>
    private const int Rounds = 30;

    private static readonly Opposition[]
        InTheHarbour = [new(1, 1.6f, -3) { ReachPerBlock = .8f }, new(2, 2.4f), new(2, 2.55f), new(2, 2.9f, 1)],

        // Two rivals on three islands would shoot each other, whatever the player does.
        OnTheAtoll = [new(1, 1.7f, -3) { ReachPerBlock = .8f }, new(1, 2.3f), new(1, 2.6f) { IsViking = true }, new(1, 3) { LeavesOutpost = true }];

    public override void Register()
    {
        Register("rampartraiseboats", "RampartRaise/Harbour", Moorings.Field, InTheHarbour);
        Register("rampartraiseisland", "RampartRaise/Atoll", Atoll.Field, OnTheAtoll);
    }

    private static void Register(string game, string scene, Battlefield field, Opposition[] levels)
    {
        List<string> names = [];
        for (int i = 0; i < levels.Length; i++)
        {
            var rivals = levels[i];
            names.Add($"{scene} {i + 1}");
            Assets.RegisterScene(names[i], () => BattleScene.Build(field, rivals));
        }

        List<string> order = [names[0], .. Enumerable.Repeat(names.Skip(1), Rounds).SelectMany(static round => round)];
        Assets.Register(game + "/Config", () => new PrototypeConfig { _gameId = game, _levelSceneNames = order }, PrototypeConfig.LABEL);
    }
}
