namespace Quandrel.RailFrenzy;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>The engine, or a car that follows it one block behind.</summary>
public sealed class Train : Component
{
    private const float CurveShare = .8f;

    /// <summary>How whoever rides or waits looks at us, from wherever that is.</summary>
    public static Quaternion TowardsViewer
    {
        get
        {
            var ahead = Stage.Current.Camera.Forward;
            return Angles3.ToRotation(-12, 180 + MathF.Atan2(ahead.X, ahead.Z) * 180 / MathF.PI, 0);
        }
    }

    public GameManager gm = null!;
    public CellGrid grid = null!;
    public Block currentBlock = null!;

    public bool trainCar;

    /// <summary>It gets a car at every block.</summary>
    public bool multiply;

    /// <summary>Clip "Train Appear".</summary>
    public ClipPlayer? anim;

    /// <summary>The seats. Whatever way the train goes, they face the viewer.</summary>
    public required Passanger[] passangers;

    /// <summary>Collects a coin at every block.</summary>
    public bool boosting;

    /// <summary>It stays where it is for good.</summary>
    public bool disabled;

    /// <summary>How far it is through its block, 0 to 1.</summary>
    public float moveAmount;

    private Routine? moving;

    public bool IsMoving => moving is { IsRunning: true };

    public static Vector3 EntryPoint(Block block) => block.parentCell.Transform.Position + block.entryDirection.ToVector3() * .5f;

    public void StartMoving() => Routine.Start(Move);

    public void resetTrain() => Routine.Stop();

    public void DisableTrain()
    {
        resetTrain();
        disabled = true;
    }

    /// <summary>Onto the first block of a new board, from wherever the last one ended.</summary>
    public void GoToGrid(CellGrid next)
    {
        grid = next;
        currentBlock = next.startCell!.block!;
        Routine.Start(TweenToNextGrid);
    }

    public void GoToNextBlock()
    {
        var (cell, way) = (currentBlock.parentCell, currentBlock.exitDirection);
        if (way == CellDirection.Up && cell == grid.endCell)
        {
            if (trainCar) gm.MoveTrainCarToNextGrid(this);
            else gm.MoveTrainToNextGrid();
            return;
        }

        var next = gm.Follow(currentBlock);
        if (next == null)
        {
            gm.GameOver();
            return;
        }

        if (gm.stuck) gm.GoOn();
        next.EnterFrom(way.GetOpposite());
        if (multiply) gm.CreateTrainCar();
        if (!trainCar && gm.trainsCarsToCreate > 0) gm.SetTrainCar();
        currentBlock = next;
        (next.inmovable, next.parentCell.traveled) = (true, true);
        if (boosting)
        {
            gm.TweenCoin(next.Transform.Position, 1);
            next.Play("Block Complete Collect");
        }

        StartMoving();
    }

    protected override void OnStarted()
    {
        if (trainCar) return;
        currentBlock = grid.startCell!.block!;
        (currentBlock.inmovable, currentBlock.parentCell.traveled) = (true, true);
        StartMoving();
    }

    protected override void OnUpdate()
    {
        if (gm.stuck && !trainCar) GoToNextBlock();      // the cars follow
        foreach (var seat in passangers) seat.model.Transform.Rotation = TowardsViewer;
    }

    private Routine Routine => moving ??= new(this);

    private async Task Move(CancellationToken ct)
    {
        if (gm.stuck || disabled) return;
        moveAmount = 0;
        Transform.Position = EntryPoint(currentBlock);
        float share = currentBlock.IsStraight ? 1 : CurveShare;
        var (from, to) = (currentBlock.entryDirection.GetOpposite().ToRotation(), currentBlock.exitDirection.ToRotation());
        while (moveAmount < 1)
        {
            float step = gm.trainSpeed * Clock.Delta;
            Transform.LocalRotation = Quaternion.Lerp(from, to, moveAmount);
            Transform.Position += Transform.Forward * (step * share);
            moveAmount += step;
            await Wait.NextFrame(ct);
        }

        GoToNextBlock();
    }

    private async Task TweenToNextGrid(CancellationToken ct)
    {
        var (start, end) = (Transform.Position, EntryPoint(currentBlock));
        float distance = Vector3.Distance(start, end);
        for (moveAmount = 0; moveAmount < distance; moveAmount += gm.trainSpeed * Clock.Delta)
        {
            Transform.Position = Vector3.Lerp(start, end, moveAmount / distance);
            await Wait.NextFrame(ct);
        }

        StartMoving();
    }
}
