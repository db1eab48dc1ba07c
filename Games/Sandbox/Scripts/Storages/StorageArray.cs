namespace SandBox;

using System.Globalization;
using System.Numerics;
using Quandrel.Legacy;
using Quandrel.Runtime;
using Quandrel.Shared;
using ParticleController = global::Home.ParticleController;

/// <summary>
/// A pile of blocks, layer upon layer. On the player's back it shows what he carries; elsewhere it takes blocks of one kind from him when he
/// stands beside it, or gives him some.
/// </summary>
public sealed partial class StorageArray : Component
{
    private const float Hop = 2.5f, HopSeconds = .6f, GrowSeconds = .5f, SquashSeconds = .3f, VanishSeconds = .8f;
    private const float TurnSeconds = .6f, PackSpeed = 2;
    private const float SameSpot = 1e-10f;
    private const int MostTurn = 5;

    private static readonly Vector3 Squash = new(.2f, -.2f, .2f);

    /// <summary>What one thing in the pile looks like.</summary>
    public Template? resourceTemplate;

    /// <summary>Between neighbours, and between layers.</summary>
    public float spacing = .5f;
    public float randomPos = .02f;

    /// <summary>Stands where the last thing that was taken away stood.</summary>
    public ParticleController? particleController;
    public float depositDistance = 3;
    public int maxResourceCount = 200;

    /// <summary>Columns and rows of a layer.</summary>
    public Vector2Int slotGrid = new(3, 3);
    public float resourceScale = .5f;
    public float particleScale = .5f;
    public required Transform arrayParent;

    /// <summary>Takes blocks; else it gives them.</summary>
    public bool input;

    /// <summary>Carried around: does neither.</summary>
    public bool pack;

    /// <summary>The kind that it holds.</summary>
    public string resourceID = "";
    public Transform? iconParent;
    public Label? requirementText;

    private Block? held;
    private int index, row;
    private bool busy;

    public List<Transform> resourceSlots { get; } = [];

    /// <summary>Everything in the pile, from the first place on.</summary>
    public List<SceneObject> resources { get; } = [];
    public int resourceCount { get; set; }

    /// <summary>Something has come into the pile, or left it.</summary>
    public event Action<bool>? Changed;

    public bool Full() => resources.Count >= maxResourceCount;

    /// <summary>From now on the storage holds blocks of this kind.</summary>
    /// <param name="rate">How many the player is asked for.</param>
    public void SetupResourceVisual(Block block, bool isInput, int rate)
    {
        (input, resourceID, held) = (isInput, block.Object.Name, block);
        if (requirementText != null) requirementText.Text = "x" + rate.ToString(CultureInfo.InvariantCulture);
        float scale = resourceScale;
        resourceTemplate = new(() => Build(block, scale));
        if (iconParent is not null) resourceTemplate.Create(iconParent.Object);
        if (particleController == null) return;
        particleController.Arrived += Credit;
        if (particleController.particles == null || resourceTemplate.Inert.GetInChildren<MeshRenderer>(includeInactive: true) is not {
            Mesh: { } mesh } look) return;
        particleController.particles.Style = particleController.particles.Style with { Mesh = mesh, Colours = [look.SharedMaterial.Colour] };
        particleController.particles.StartSize = particleScale;
    }

    /// <param name="startPos">From where it comes flying; zero: it grows in its place.</param>
    public void AddResource(bool addToCount, Vector3 startPos)
    {
        if (Full() || resourceTemplate is null) return;
        if (addToCount) resourceCount++;
        var slot = CurrentSlot();
        var thing = resourceTemplate.Create(slot.Object);
        var place = thing.Transform;
        var target = slot.Position + Layer(row);
        if (startPos.LengthSquared() < SameSpot)
        {
            place.Position = target;
            place.LocalScale = default;
            place.TweenScale(1, GrowSeconds);
            RandomizePositionAndRotation(place);
        }
        else
        {
            place.Position = startPos;
            place.TweenJump(target, Hop, HopSeconds)
                .OnComplete(() => place.TweenPunchScale(Squash, SquashSeconds, vibrato: 1, elasticity: .2f)
                .OnComplete(() =>
                {
                    place.LocalScale = Vector3.One;
                    RandomizePositionAndRotation(place);
                }));
        }

        Take(thing);
    }

    /// <summary>Shows a block that was found, and that flies in from where it was.</summary>
    public void AddDefinedResource(Block block, Vector3 startPos, Quaternion startRot)
    {
        if (Full()) return;
        resourceCount++;
        var (slot, offset) = (CurrentSlot(), Layer(row));
        var thing = block.model();
        thing.Name = block.Object.Name;
        var place = thing.Transform;
        place.LocalPosition = default;
        slot.Object.Add(thing);
        place.Rotation = startRot;
        place.TweenLocalRotate(Vector3.Zero, TurnSeconds);
        place.TweenScale(resourceScale * block.stackScale, GrowSeconds);
        Take(thing);
        if (startPos.LengthSquared() < SameSpot) place.Position = slot.Position + offset;
        else TweenPosition(place, startPos, slot, offset, PackSpeed).Forget();
    }

    /// <summary>Fills an empty pile up to its count.</summary>
    public void AddResources()
    {
        resourceCount = Math.Min(resourceCount, maxResourceCount);
        if (resources.Count > 0) return;
        for (int i = 0; i < resourceCount; i++) AddResource(addToCount: false, default);
        Log.Info($"Added resources {resourceCount}");
    }

    /// <summary>Takes the last one away.</summary>
    public void RemoveResource(bool tween)
    {
        if (resourceCount <= 0 || resources.Count == 0) return;
        SetPreviousSlot();
        var last = resources[^1];
        resources.RemoveAt(resources.Count - 1);
        resourceCount--;
        if (particleController != null) particleController.Transform.Position = last.Transform.Position;
        last.Transform.KillTweens();        // it may still be on its way into the pile
        if (tween) last.Transform.TweenScale(0, VanishSeconds).OnComplete(last.Destroy);
        else last.Destroy();
        Changed?.Invoke(false);
    }

    /// <summary>Takes the first one of a kind away.</summary>
    /// <returns>Where it stood; zero where there was none.</returns>
    public Vector3 RemoveResourceByID(string resourceID)
    {
        if (resourceCount <= 0) return default;
        var place = Vector3.Zero;
        int found = resources.FindIndex(thing => thing.Name == resourceID);
        if (found >= 0)
        {
            place = resources[found].Transform.Position;
            resources[found].Destroy();
            resources.RemoveAt(found);
            resourceCount--;
        }

        ReassingArrayPositions();
        return place;
    }

    /// <summary>Flies to a place that may move meanwhile.</summary>
    /// <param name="tweenSpeed">Shares of the way a second.</param>
    public async Task TweenPosition(Transform mover, Vector3 startposition, Transform endTransform, Vector3 offset, float tweenSpeed)
    {
        for (float t = 0; t < 1; t += tweenSpeed * Clock.Delta)
        {
            mover.Position = Vector3.Lerp(startposition, endTransform.Position + offset, t);
            await Wait.NextFrame(mover.Object.DestroyToken);
        }

        mover.Position = endTransform.Position + offset;
        RandomizePositionAndRotation(mover);
        mover.TweenPunchScale(Squash, SquashSeconds, vibrato: 1, elasticity: .2f);
    }

    protected override void OnDisabled() => busy = false;

    // ---- places ----------------------------------------------------------------------------------------------------

    private static SceneObject Build(Block block, float scale)
    {
        var copy = block.model();
        copy.Name = block.Object.Name;
        copy.Transform.LocalPosition = default;
        copy.FindDeep("Model Rotator")!.Transform.LocalScale = new(scale);
        return copy;
    }

    private void Take(SceneObject thing)
    {
        resources.Add(thing);
        SetNextSlot();
        Changed?.Invoke(true);
    }

    private Transform CurrentSlot()
    {
        if (resourceSlots.Count == 0) CreateSlots();
        return resourceSlots[index];
    }

    private void CreateSlots()
    {
        for (int j = 0; j < slotGrid.Y; j++)
            for (int i = 0; i < slotGrid.X; i++)
            {
                var slot = new SceneObject($"Slot {i}, {j}", new Vector3(spacing * i, 0, -spacing * j));
                arrayParent.Object.Add(slot);
                resourceSlots.Add(slot.Transform);
            }
    }

    private Vector3 Layer(int number) => new(0, spacing * number, 0);

    private void SetNextSlot()
    {
        if (++index < resourceSlots.Count) return;
        index = 0;
        row++;
    }

    private void SetPreviousSlot()
    {
        if (--index >= 0) return;
        index = resourceSlots.Count - 1;
        row--;
    }

    private void ReassingArrayPositions()
    {
        (index, row) = (0, 0);
        foreach (var thing in resources)
        {
            var slot = resourceSlots[index];
            if (thing.Parent != slot.Object) thing.SetParent(slot.Object);
            thing.Transform.Position = slot.Position + Layer(row);
            SetNextSlot();
        }
    }

    private void RandomizePositionAndRotation(Transform thing)
    {
        thing.LocalAngles = new(0, Dice.Range(-MostTurn, MostTurn), 0);
        thing.LocalPosition += new Vector3(Dice.Range(-randomPos, randomPos), Dice.Range(-randomPos, randomPos), Dice.Range(-randomPos, randomPos));
    }
}
