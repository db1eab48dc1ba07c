namespace Home;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared;

/// <summary>
/// Something grows here, piece by piece, in layers of slots, also while nobody is at home. Whoever walks up is given all but the
/// newest piece, which shows how far the next one is.
/// </summary>
public sealed class ResourceStorage : Component
{
    private const string Scaler = "Resource Scaler";
    private const float FirstHeadStart = .9f, GiveInterval = .02f, Farewell = 1, GrowSeconds = .5f;
    private const int TurnFrom = -5, TurnBelow = 5;

    private static readonly Vector3 RipePunch = new(-.2f, .4f, -.2f);

    private bool isStarted;

    /// <summary>What is held; the pieces shown follow it.</summary>
    public int resourceCount;
    public int maxResourceCount = 200;

    /// <summary>Seconds for one piece.</summary>
    public float generationTime = 1;
    public float time;

    /// <summary>One piece, with a child that shows how far the next one is.</summary>
    public required Template resourceTemplate;

    /// <summary>The pieces shown, oldest first.</summary>
    public List<SceneObject> resources = [];

    /// <summary>The places of one layer.</summary>
    public List<Transform> resourceSlots = [];
    public Vector2Int slotGrid = new(3, 3);
    public float spacing = .5f;
    public float randomPos = .02f;

    /// <summary>The next slot, and its layer.</summary>
    public int index, row;
    public Transform? newResourceScaler;

    /// <summary>Lets pieces fly; the one that the scene has, unless given.</summary>
    public ParticleController? particleController;

    /// <summary>So near the player is given what has grown.</summary>
    public float depositDistance = 3;
    public bool giving;

    private static bool IsCarrying => GridManager.Exists(out var grid) && grid.draggedItem != null;

    public bool Full() => resources.Count >= maxResourceCount;

    /// <summary>Where the next piece comes.</summary>
    public Vector3 NewResourcePosition() => newResourceScaler is { } newest && newest.Object != null ? newest.Position : Transform.Position;

    /// <summary>Adds what has grown in some seconds: whole pieces, without a limit until they are shown.</summary>
    public void AddResourcesByTime(float time)
    {
        float periods = time / generationTime;
        if (periods >= 1 && float.IsFinite(periods)) resourceCount = (int)Math.Min(int.MaxValue, resourceCount + (double)MathF.Truncate(periods));
    }

    public void Boost(float amout) => time += amout;

    /// <summary>One more has grown.</summary>
    public void AddResourceBase()
    {
        if (Full()) return;
        resourceCount++;
        newResourceScaler = AddPiece().Find(Scaler)!.Transform;
        newResourceScaler.LocalScale = Vector3.Zero;
    }

    public void AddResource(bool addToCount)
    {
        if (Full()) return;
        if (addToCount) resourceCount++;
        var piece = AddPiece();
        piece.Transform.LocalScale = Vector3.Zero;
        piece.Transform.TweenScale(1, GrowSeconds).Ease(Ease.OutBack);
    }

    /// <summary>Shows what was held when the home was opened, or when its land was bought.</summary>
    public void AddResources()
    {
        resourceCount = Math.Min(resourceCount, maxResourceCount);
        if (resources.Count > 0) return;
        for (int i = 0; i < resourceCount; i++) AddResource(addToCount: false);
        Log.Info("Added resources " + resourceCount);
    }

    public void CreateSlots()
    {
        for (int y = 0; y < slotGrid.Y; y++)
            for (int x = 0; x < slotGrid.X; x++)
            {
                var slot = new SceneObject($"Slot {x}, {y}", new Vector3(spacing * x, 0, -spacing * y));
                Object.Add(slot);
                resourceSlots.Add(slot.Transform);
            }
    }

    /// <summary>One by one, for as long as the player stays.</summary>
    public async Task GiveResources()
    {
        giving = true;
        try
        {
            while (resources.Count > 1 && IsPlayerWithin(depositDistance + Farewell))
            {
                GiveLast();
                await Wait.Seconds(GiveInterval, DisableToken);
            }
        }
        finally { giving = false; }
    }

    protected override void OnStarted()
    {
        if (!isStarted) (time, isStarted) = (generationTime / FirstHeadStart, true);
        if (particleController == null) particleController = Scenes.Find<ParticleController>();
    }

    protected override void OnUpdate()
    {
        time += Clock.Delta;
        if (newResourceScaler is { } newest && newest.Object != null) newest.LocalScale = new(Math.Clamp(time / generationTime, 0, 1), 1, 1);
        if (time >= generationTime && !IsCarrying)
        {
            if (newResourceScaler is { } ripe && ripe.Object != null) ripe.TweenPunchScale(RipePunch, .3f, vibrato: 1, elasticity: .2f);
            time -= generationTime;
            AddResourceBase();
        }

        if (DeveloperKeys.IsPressed(Key.C)) AddResource(addToCount: true);
        if (!giving && resources.Count > 1 && IsPlayerWithin(depositDistance)) GiveResources().Forget();
    }

    private bool IsPlayerWithin(float distance) =>
        PlayerController.Exists(out var player) && Vector3.Distance(player.Transform.Position, Transform.Position) < distance;

    private SceneObject AddPiece()
    {
        if (resourceSlots.Count == 0) CreateSlots();
        var piece = resourceTemplate.Create(resourceSlots[index].Object);
        piece.Transform.LocalPosition = new Vector3(0, spacing * row, 0) + GridManager.RandomizedVector3(default, randomPos, randomPos, randomPos);
        piece.Transform.LocalAngles = new(0, Dice.Range(TurnFrom, TurnBelow), 0);
        resources.Add(piece);
        if (++index == resourceSlots.Count) (index, row) = (0, row + 1);
        return piece;
    }

    private void GiveLast()
    {
        if (index == 0) (index, row) = (resourceSlots.Count, row - 1);
        index--;
        var piece = resources[^1];
        resources.RemoveAt(resources.Count - 1);
        resourceCount--;
        newResourceScaler = resources[^1].Find(Scaler)!.Transform;
        if (particleController != null)
        {
            particleController.Transform.Position = piece.Transform.Position;
            particleController.EmitParticle();
        }

        piece.Destroy();
    }
}
