namespace Hexa;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Lets the player pay for new land by standing beside it, one unit after the other.</summary>
public sealed class GameManager : SingletonBehaviour<GameManager>
{
    private const float Reach = 2, BetweenUnits = .02f, RiseDelay = .5f;
    private const int PriceRise = 20;

    /// <summary>Units sink into the sea where the land will rise.</summary>
    private static readonly Vector3 UnderSea = new(0, -3, 0);

    public required ParticleController pc;
    public required PlayerController player;

    /// <summary>The one that is being paid.</summary>
    public Cell? activeCell { get; private set; }

    /// <summary>Of the land below the player, and from <see cref="fadeFactor"/> on.</summary>
    public Rgba nearColor = Rgba.White, farColor = new(0, 0, 255);
    public float fadeFactor = 10;

    private Routine? payment;

    public static GameManager? instance => Instance;

    /// <summary>Whether the player is near enough to go on paying at this land's shore.</summary>
    public bool IsAt(Cell land) => DistanceFromPlayer(land.depositPoint.Position) < Reach;

    /// <summary>Whether units go there, or its last ones are still in the air.</summary>
    public bool IsBeingPaid(Cell land) => activeCell == land && (land.IsPaid || payment is { IsRunning: true });

    public float DistanceFromPlayer(Vector3 position) => player == null ? float.MaxValue : Vector3.Distance(position, player.Transform.Position);

    /// <summary>Whoever steps on to another cell has paid what he has paid.</summary>
    public void StartDepositingResources(Cell cell)
    {
        if (activeCell != null && !ReferenceEquals(activeCell, cell)) Complete(activeCell);     // its last unit may still be in the air
        activeCell = cell;
        payment ??= new(this);
        payment.Start(ct => DepositResources(cell, ct));
    }

    /// <summary>A unit has arrived.</summary>
    public void CheckResource()
    {
        if (activeCell != null) Complete(activeCell);
    }

    private async Task DepositResources(Cell cell, CancellationToken ct)
    {
        if (cell.cellUI == null) await Wait.NextFrame(ct);
        if (cell.cellUI == null) return;
        Complete(cell);
        if (activeCell == null || cell.cellUI == null) return;
        pc.particleAtractor.LocalPosition = cell.cellUI.worldPos + UnderSea;
        while (activeCell != null && !cell.IsPaid && IsAt(cell))
        {
            cell.requiredResources[0].filled++;
            pc.EmitParticle();
            await Wait.Seconds(BetweenUnits, ct);
        }

        Log.Info("done");
    }

    /// <summary>Shows what is paid, and lets the land rise once that is all.</summary>
    private void Complete(Cell cell)
    {
        if (cell.cellUI == null) return;
        cell.cellUI.requirementUIs[0].UpdateUI();
        if (!cell.IsPaid) return;
        cell.requiredResources[0].amount += PriceRise;
        cell.requiredResources[0].filled = 0;
        if (ReferenceEquals(cell, activeCell)) activeCell = null;
        FillCell(cell, DestroyToken).Forget();
    }

    /// <summary>Its place stays taken until the land is there.</summary>
    private static async Task FillCell(Cell source, CancellationToken ct)
    {
        if (source.cellUI != null) source.cellUI.Remove();
        await Wait.Seconds(RiseDelay, ct);
        if (!GridManager.Exists(out var grid)) return;
        grid.coodinatesToBeFilled.Remove(source.cellToFillCoodinates);
        grid.cellsWithFillableNeighbor.Remove(source);
        grid.FillCell(source);
    }
}
