namespace Quandrel.RailFrenzy.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Lets the train wait before the first gap until somebody has found out how one mends it.</summary>
internal sealed class FirstGap : Component
{
    private const string Topic = "Mending tracks";

    /// <summary>Of its block; farther on, the engine would stand before the gap.</summary>
    private const float Stop = .35f;

    private bool isWaiting;

    public required GameManager Manager { get; init; }

    protected override void OnUpdate()
    {
        var train = Manager.train;
        if (train.boosting) Told.Note(Topic);
        bool isBeforeGap = Manager.totalLevel == 1 && !Told.Knows(Topic) && train.IsMoving && train.moveAmount > Stop
            && train.currentBlock.parentCell != train.grid.endCell && Manager.Follow(train.currentBlock) == null;
        if (isBeforeGap == isWaiting) return;
        isWaiting = isBeforeGap;
        if (isWaiting) Manager.trainSpeed = 0;
        else if (Manager.trainSpeed == 0) Manager.trainSpeed = Manager.originalSpeed;
    }
}
