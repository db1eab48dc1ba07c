namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.TimberFell.PlayerCharacter;

/// <summary>Lets the woodcutter cheer between a friend and a heap of his wood as long as its screen is there.</summary>
internal sealed class Rejoicing : Component
{
    private const float Aside = 1.05f, Behind = .75f, Turned = 68, LogSize = 1.15f, Wide = .35f, High = .3f, Seconds = .4f, Later = .05f;
    private const int Lowest = 3;

    /// <summary>On the side of his free hand.</summary>
    private static readonly Vector3 Friend = new(.94f, 0, .4f);

    private SceneObject? company, onlookers;

    protected override void OnEnabled()
    {
        if (Scenes.Find<PlayerCharacterBehaviour>() is not { } woodcutter) return;
        woodcutter._animator.Set(LumberjackMoves.Rejoices, true);
        var friend = GateParts.CreateDriver();
        (friend.Transform.LocalPosition, friend.Transform.LocalAngles, friend.Transform.LocalScale) = (Friend, new(0, 190, 0), default);
        friend.Transform.TweenScale(1, Seconds).Ease(Ease.OutBack);
        company = new("Company", woodcutter.Transform.Position with { Y = 0 }) { friend, BuildHeap() };
        Scenes.Active.Add(company);
        onlookers = Scenes.FindObject(GateParts.Onlookers);
        if (onlookers != null) onlookers.SetActive(false);      // she has come to him
        if (Scenes.Find<Companion>() is { } fox) fox.IsPosing = true;
    }

    protected override void OnDisabled()
    {
        if (company != null) company.Destroy();
        if (onlookers != null) onlookers.SetActive(true);
        if (Scenes.Find<Companion>() is { } fox) fox.IsPosing = false;
        if (Scenes.Find<PlayerCharacterBehaviour>() is { } woodcutter) woodcutter._animator.Set(LumberjackMoves.Rejoices, false);
    }

    /// <summary>Shows us the rings of the logs.</summary>
    private static SceneObject BuildHeap()
    {
        var heap = new SceneObject("Heap", new Vector3(-Aside, 0, Behind), new(0, -Turned, 0));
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
