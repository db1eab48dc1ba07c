namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.TimberFell.PlayerCharacter;

/// <summary>Lets the woodcutter cheer between heaps of his wood as long as its screen is there.</summary>
internal sealed class Rejoicing : Component
{
    private const float Aside = 1.05f, Behind = .3f, Turned = 68, LogSize = 1.15f, Wide = .35f, High = .3f, Seconds = .4f, Later = .05f;
    private const int Lowest = 3;

    private SceneObject? wood;

    protected override void OnEnabled()
    {
        if (Scenes.Find<PlayerCharacterBehaviour>() is not { } woodcutter) return;
        woodcutter._animator.Set(LumberjackMoves.Rejoices, true);
        wood = new("Wood", woodcutter.Transform.Position with { Y = 0 });
        foreach (int side in FigureParts.Sides) wood.Add(Heap(side));
        Scenes.Active.Add(wood);
    }

    protected override void OnDisabled()
    {
        if (wood != null) wood.Destroy();
        if (Scenes.Find<PlayerCharacterBehaviour>() is { } woodcutter) woodcutter._animator.Set(LumberjackMoves.Rejoices, false);
    }

    /// <summary>Shows us the rings of the logs.</summary>
    private static SceneObject Heap(int side)
    {
        var heap = new SceneObject("Heap", new Vector3(side * Aside, 0, Behind), new(0, side * Turned, 0));
        int number = 0;
        for (int row = 0; row < Lowest; row++)
            for (int i = 0; i < Lowest - row; i++)
            {
                var log = new SceneObject("Log", new Vector3(0, row * High, (i - (Lowest - row - 1) / 2f) * Wide), scale: 0) { Nature.Log.Drawn() };
                log.Transform.TweenScale(LogSize, Seconds).Ease(Ease.OutBack).Delay(number++ * Later);
                heap.Add(log);
            }

        return heap;
    }
}
