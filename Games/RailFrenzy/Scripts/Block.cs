namespace Quandrel.RailFrenzy;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A square of ground with or without track, or a feature that stands on one.</summary>
public sealed class Block : Component
{
    private const float BoardingDistance = .8f, BoardingPace = 2, MostTilt = 6;

    /// <summary>Rails lead from one side to the other; which is which depends on the train.</summary>
    public bool track;
    public CellDirection entryDirection = CellDirection.Down, exitDirection = CellDirection.Up;

    /// <summary>Nobody can pick it up, and no track is laid through it.</summary>
    public bool inmovable;

    /// <summary>Marks the cell where trains come in, and the one where they leave.</summary>
    public bool gridEntry, gridExit;

    /// <summary>Shown in turn, like the squares of a chequered board.</summary>
    public SceneObject? VariationA, VariationB;

    /// <summary>Coloured while a block is held above, and by lot if it is wished.</summary>
    public MeshRenderer[] ColorTweenObjects = [];
    public bool randomColor;

    /// <summary>For the darker squares of a chequered board.</summary>
    public Rgba darkerBaseColor = 0xFFEB04;

    /// <summary>One of them is shown, or each by a chance of its own.</summary>
    public SceneObject[] randomEnableObjects = [];
    public bool enableOne;
    public float enableChance = .5f;

    /// <summary>Face the viewer wherever he is.</summary>
    public Transform[] lookAtCameraObjects = [];

    /// <summary>Stand a little askew at the edge of the board.</summary>
    public Transform[] RandomRotateObjects = [];

    /// <summary>Steps aside where the rails lead away from the viewer.</summary>
    public Transform? adaptiveRotationObject;

    public Passanger[] passangers = [];

    /// <summary>One of them may be missing.</summary>
    public bool randomPassangerCount;

    /// <summary>Clips "Block Moving", "Block Place", "Block Complete" and "Block Complete Collect".</summary>
    public ClipPlayer? anim;

    public CellGrid grid = null!;
    public Cell parentCell = null!;
    public int blockTypeIndex;

    /// <summary>It was the one that made the track whole.</summary>
    public bool complete;

    private bool IsOnEvenCell => (parentCell.coordinates.X + parentCell.coordinates.Y) % 2 == 0;

    public bool IsStraight => exitDirection == entryDirection.GetOpposite();

    public bool Opens(CellDirection side) => entryDirection == side || exitDirection == side;

    public void Play(string clip)
    {
        if (anim != null) anim.Play(clip);
    }

    /// <summary>Turns it around if need be, so that the train comes in from there.</summary>
    public void EnterFrom(CellDirection side)
    {
        if (entryDirection != side) grid.swapBlockDirections(this);
    }

    public void CheckRandomizations()
    {
        foreach (var item in randomEnableObjects) item.SetActive(!enableOne && Dice.Value < enableChance);
        if (enableOne && randomEnableObjects.Length > 0) randomEnableObjects[Dice.Next(randomEnableObjects.Length)].SetActive(true);
    }

    public void CheckBlockVariation()
    {
        if (VariationA == null || VariationB == null) return;
        VariationA.SetActive(IsOnEvenCell);
        VariationB.SetActive(!IsOnEvenCell);
    }

    public void CheckBlockColorVariation()
    {
        foreach (var part in ColorTweenObjects) part.Colour = IsOnEvenCell ? darkerBaseColor : Rgba.White;
    }

    public void CheckAdaptiveRotation()
    {
        if (adaptiveRotationObject is { } aside && parentCell.block != null && parentCell.block.track
            && parentCell.block.exitDirection == CellDirection.Up) aside.LocalAngles = new(0, -90, 0);
    }

    protected override void OnStarted()
    {
        if (randomColor)
            foreach (var part in ColorTweenObjects) part.Colour = Rgba.FromHsv(Dice.Value, Dice.Range(.5f, .6f), Dice.Range(.5f, 1));
        if (passangers.Length > 0 && parentCell.block != null) parentCell.block.inmovable = true;
        CheckRandomRotations();
        if (randomPassangerCount && Dice.Range(0f, 1f) > .5f)
        {
            passangers[0].boarded = true;
            passangers[0].model.SetActive(false);
        }
    }

    protected override void OnUpdate()
    {
        foreach (var item in lookAtCameraObjects) item.Rotation = Train.TowardsViewer;
        if (passangers.Length == 0) return;
        var engine = grid.gm.train.Transform;
        for (int i = 0; i < passangers.Length; i++)
        {
            ref var guest = ref passangers[i];
            guest.model.Transform.Rotation = Train.TowardsViewer;
            if (guest.boarded || Vector3.Distance(guest.model.Transform.Position, engine.Position) >= BoardingDistance) continue;
            guest.boarded = true;
            guest.model.Require<ClipPlayer>().Play("Passanger Board");
            BoardTrain(guest.model, engine, DestroyToken).Forget();
        }
    }

    private void CheckRandomRotations()
    {
        var (at, last) = (parentCell.coordinates, grid.gridSize);
        if (at.X > 0 && at.Y > 0 && at.X < last.X - 1 && at.Y < last.Y - 1) return;
        foreach (var item in RandomRotateObjects) item.Rotate(new(0, Dice.Range(-MostTilt, MostTilt), 0));
    }

    /// <summary>Jumps on while the train goes on.</summary>
    private async Task BoardTrain(SceneObject guest, Transform engine, CancellationToken ct)
    {
        var from = guest.Transform.Position;
        for (float t = 0; t < 1; t += Clock.Delta * BoardingPace)
        {
            guest.Transform.Position = Vector3.Lerp(from, engine.Position, t) + new Vector3(0, MathF.Sin(t * MathF.PI), 0);
            await Wait.NextFrame(ct);
        }

        guest.SetActive(false);
        grid.gm.AddPassanger();
    }
}
