using Quandrel.Runtime;
using Quandrel.Shared.Slicing;

/// <summary>Something that is eaten once it is cut, and breaks when the player runs into it. Its parts are the same.</summary>
public sealed class SliceObject : Component, ICollisionEnter, IPassedOn
{
    private const string PlayerTag = "Player";
    private const int MostSlices = 2, ShatterSteps = 2;
    private const float DisableSeconds = 1;

    public Sliceable _sliceable = null!;

    /// <summary>How often it was cut, together with what it is a part of.</summary>
    public int timesSliced;

    /// <summary>Its parts let the player grow.</summary>
    public bool Grow = true;

    /// <summary>Whose body it is, if anybody's.</summary>
    public SlicerNPC? NPC;

    public Component PassOn() => new SliceObject { timesSliced = timesSliced, Grow = Grow, NPC = NPC };

    public void OnCollisionEnter(in Impact impact)
    {
        if (impact.Other.Object.Tag != PlayerTag) return;
        if (timesSliced > MostSlices)
        {
            Disable(DestroyToken).Forget();
            return;
        }

        Grow = false;
        timesSliced++;
        _sliceable.Shatter(ShatterSteps);
    }

    protected override void OnCreated() => _sliceable = Object.Require<Sliceable>();

    protected override void OnEnabled() => _sliceable.Sliced += HandleSliced;

    protected override void OnDisabled() => _sliceable.Sliced -= HandleSliced;

    private void HandleSliced(SliceData data)
    {
        if (NPC != null) NPC.Disable();
        if (CollectorManager.Exists(out var collector)) collector.HandleSlice(data, isCharacter: NPC != null);
    }

    /// <summary>Rubble is in nobody's way for long. It stays where it lies: without a collider it would fall through the ground.</summary>
    private async Task Disable(CancellationToken ct)
    {
        await Wait.Seconds(DisableSeconds, ct);
        Object.Require<Collider>().Enabled = false;
        Object.Require<Body>().IsKinematic = true;
    }
}
