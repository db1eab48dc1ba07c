namespace Quandrel.RampartRaise.Content;

using Quandrel.Prototype;
using Quandrel.Runtime;

/// <summary>Both wars of the forts. Each begins with one rival who still has everything to build; later there are two, and they are ahead.</summary>
public sealed class RampartRaiseContent : Runtime.Content
{
    private static readonly Opposition[] Levels = [new(1, 2, -3), new(2, 2.4f, -1), new(2, 2.7f), new(2, 3, 1)];

    public override void Register()
    {
        Register("rampartraiseboats", "RampartRaise/Harbour", Moorings.Field);
        Register("rampartraiseisland", "RampartRaise/Atoll", Atoll.Field);
    }

    private static void Register(string game, string scene, Battlefield field)
    {
        List<string> names = [];
        for (int i = 0; i < Levels.Length; i++)
        {
            var rivals = Levels[i];
            names.Add($"{scene} {i + 1}");
            Assets.RegisterScene(names[i], () => BattleScene.Build(field, rivals));
        }

        Assets.Register(game + "/Config", () => new PrototypeConfig { _gameId = game, _levelSceneNames = names }, PrototypeConfig.LABEL);
    }
}
