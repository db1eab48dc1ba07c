namespace Quandrel.RampartRaise.Content;

using Quandrel.Prototype;
using Quandrel.Runtime;

/// <summary>Both wars of the forts. Each begins with one rival; then there are two, and then they have begun to build already.</summary>
public sealed class RampartRaiseContent : Runtime.Content
{
    private static readonly (int Rivals, int HeadStart)[] Levels = [(1, 0), (2, 0), (2, 1), (2, 2)];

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
            var (rivals, headStart) = Levels[i];
            names.Add($"{scene} {i + 1}");
            Assets.RegisterScene(names[i], () => BattleScene.Build(field, rivals, headStart));
        }

        Assets.Register(game + "/Config", () => new PrototypeConfig { _gameId = game, _levelSceneNames = names }, PrototypeConfig.LABEL);
    }
}
