namespace Quandrel.RailFrenzy;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared;

/// <summary>Lays board behind board before the train, and keeps it going.</summary>
public sealed partial class GameManager : Component
{
    public const string GENERATED = "generated";

    private const int MostGrids = 4;
    private const float GlideSeconds = 1, FullSpeed = 6, StationSpeed = 1, SlowShare = .3f, SlowSeconds = 4, Faster = 1.06f, FastEnough = 1.4f;

    public static readonly Vector3 OutOfSight = new(0, 100, 0);

    public required Train train;
    public required Template<Train> trainCarTemplate;
    public required Template<CellGrid> gridTemplate;

    /// <summary>The oldest first.</summary>
    public required List<CellGrid> grids;

    /// <summary>In order; the ones that are called "generated" are made up. The first one is for the start only.</summary>
    public required string[] levels;

    public required Transform cameraParent;

    /// <summary>Marks the place for a held block.</summary>
    public required SceneObject dropIndicator;
    public required MeshRenderer dropIndicatorRenderer;

    public required ClipPlayer introAnim, levelCompleteAnim;

    /// <summary>Where the player's own figure rides.</summary>
    public required Transform characterPoint;

    /// <summary>The speed of everything on rails, how fast the intro is, and what the train comes back to.</summary>
    public float trainSpeed = 1, startSpeed = 1.3f, originalSpeed;

    /// <summary>Each board is shuffled when it comes, a little more than the one before.</summary>
    public bool autoDisplace;
    public int piecesToDisplaceAtStart;

    public int gridsBetweenStations = 3, gridsUntilStation, currentLevel, totalLevel = 1;

    /// <summary>From the engine to the last one.</summary>
    public List<Train> TrainCars = [];

    /// <summary>The train stands, and goes on as soon as the way is mended.</summary>
    public bool stuck;

    /// <summary>Seats that are free in the last car, and cars that have not set off yet.</summary>
    public int passangerCapacity, trainsCarsToCreate;

    public readonly Pathfinder pathfinder = new();

    private readonly Routine _slowDown;
    private Manager m = null!;

    public GameManager() => _slowDown = new(this);

    /// <summary>Something that can be seen and heard.</summary>
    public event Action<Happening, Vector3>? Happened;

    public enum Happening
    {
        Lifted,
        Refused,
        Placed,
        Lit,
        Completed,
        Coin,
        Boarded,
        Arrived,
        Stopped,
    }

    public void Report(Happening what, Vector3 where) => Happened?.Invoke(what, where);

    /// <summary>Makes a car behind the last one; it waits there until the engine is one block ahead.</summary>
    public void CreateTrainCar()
    {
        var ahead = TrainCars.Count > 0 ? TrainCars[^1] : train;
        var car = trainCarTemplate.Create(Object);
        (car.gm, car.grid, car.currentBlock) = (this, ahead.grid, ahead.currentBlock);
        TrainCars.Add(car);
        car.Transform.Position = Train.EntryPoint(car.currentBlock);
        car.Transform.LocalRotation = Quaternion.Lerp(car.currentBlock.entryDirection.GetOpposite().ToRotation(),
            car.currentBlock.exitDirection.ToRotation(), .5f);
        if (car.anim != null) car.anim.Play("Train Appear");
    }

    /// <summary>The car that has waited longest sets off.</summary>
    public void SetTrainCar()
    {
        TrainCars[^trainsCarsToCreate].StartMoving();
        trainsCarsToCreate--;
    }

    public void CreateNextGrid()
    {
        var previous = grids[^1];
        var grid = gridTemplate.Create(Object);
        grids.Add(grid);
        if (gridsUntilStation < 1) (gridsUntilStation, grid.levelName) = (gridsBetweenStations, CellGrid.STATION);
        else
        {
            gridsUntilStation--;
            currentLevel = (currentLevel + 1) % levels.Length;
            grid.levelName = levels[currentLevel];
        }

        grid.Object.Name = "Grid " + grid.levelName;
        grid.gm = this;
        grid.Fill();
        grid.Transform.Position = new(0, 0, previous.Transform.Position.Z + previous.gridSize.Y / 2 + grid.gridSize.Y * .5f + .5f);
        if (grids.Count <= MostGrids) return;
        grids[0].Object.Destroy();
        grids.RemoveAt(0);
    }

    public void DeleteLatesttGrid()
    {
        grids[^1].Object.DestroyNow();
        grids.RemoveAt(grids.Count - 1);
    }

    /// <summary>The way is mended, and the cars come along: it was not the end.</summary>
    public void GoOn()
    {
        stuck = false;
        gameOverPopup.Hide();
        for (int i = 0; i < TrainCars.Count - trainsCarsToCreate; i++) TrainCars[i].GoToNextBlock();
    }

    /// <summary>The engine has left its board.</summary>
    public void MoveTrainToNextGrid()
    {
        train.boosting = false;
        var (next, old) = (grids[^1], grids[^2]);
        old.LetGo();
        (old.inactive, old.complete) = (true, true);
        train.GoToGrid(next);
        if (trainsCarsToCreate > 0) SetTrainCar();      // somebody has boarded on the last block
        next.startCell!.traveled = true;
        cameraParent.TweenMove(next.Transform.Position + Vector3.UnitZ, GlideSeconds).Ease(Ease.Linear);
        CreateNextGrid();
        _slowDown.Stop();       // the last board's has nothing to say here
        if (next.levelName == CellGrid.STATION)
        {
            DepositPassangers();
            trainSpeed = StationSpeed;
        }
        else
        {
            _slowDown.Start(TempSlowSpeed);
            CheckIfLevelComplete(train.currentBlock);       // the player may have worked ahead
        }

        if (old.levelName == CellGrid.STATION) LeaveCars(old);
        else totalLevel++;
        if (originalSpeed < FastEnough) originalSpeed *= Faster;
        UpdateUI();
    }

    public void MoveTrainCarToNextGrid(Train car)
    {
        car.GoToGrid(train.grid);
        car.currentBlock.parentCell.traveled = true;
    }

    public void SpeedUp() => (trainSpeed, train.boosting) = (FullSpeed, true);

    public void NormalSpeed() => (trainSpeed, train.boosting) = (originalSpeed, false);

    public void Displace() => train.grid.DisplaceTrackPieces(2);

    public void SetCharacterPoint()
    {
        if (m.characterVisuals != null) m.characterVisuals.SetTrackingPoint(characterPoint);
    }

    protected override void OnStarted()
    {
        m = Manager.instance!;
        gridsUntilStation = gridsBetweenStations - 1;
        originalSpeed = trainSpeed;
        var first = grids[0];
        (first.gm, first.levelName) = (this, levels[0]);
        first.Fill();
        levels[0] = GENERATED;      // its entry would not meet the exit before it
        if (m.firstRun || m.alwaysPlayIntro)
        {
            trainSpeed = startSpeed;
            introAnim.Play();
            m.firstRun = false;
        }
        else first.DisplaceTrackPieces(1);

        if (grids.Count <= 1) CreateNextGrid();
        UpdateUI();
        CharacterVisuals.CharacterUpdated += SetCharacterPoint;
        SetCharacterPoint();
    }

    protected override void OnDestroyed() => CharacterVisuals.CharacterUpdated -= SetCharacterPoint;

    protected override void OnUpdate()
    {
        if (DeveloperKeys.IsPressed(Key.C)) MoveTrainToNextGrid();
        if (DeveloperKeys.IsPressed(Key.S)) SpeedUp();
        if (DeveloperKeys.AreOn && Input.IsReleased(Key.S)) NormalSpeed();
        if (DeveloperKeys.IsPressed(Key.D)) Displace();
        if (DeveloperKeys.IsPressed(Key.A)) m.AddGemsAnimated(gameOverGems.Transform.Position, 10, 0);
    }

    /// <summary>Those who got off are at their goal; the cars stay with them.</summary>
    private void LeaveCars(CellGrid station)
    {
        foreach (var car in TrainCars)
        {
            car.DisableTrain();
            car.Object.SetParent(station.Object);
        }

        TrainCars = [];
        (passangerCapacity, trainsCarsToCreate) = (0, 0);
    }

    /// <summary>Time to look at a new board. As long as the train still learns to be fast, it stays slow until the track is whole.</summary>
    private async Task TempSlowSpeed(CancellationToken ct)
    {
        float before = originalSpeed, slow = trainSpeed = originalSpeed * SlowShare;
        await Wait.Seconds(SlowSeconds, ct);
        bool isStillSlow = trainSpeed == slow, hasLearnt = originalSpeed != before;
        if (isStillSlow && !hasLearnt) trainSpeed = originalSpeed;
    }
}
