using System.Numerics;
using Quandrel.Runtime;
using SandBox;

/// <summary>Makes blocks of one kind out of some of another, at its own pace.</summary>
public sealed class Converter : Component
{
    public required Template<Block> inputBlock;
    public required Template<Block> outputBlock;

    /// <summary>How many go in for one that comes out.</summary>
    public int conversionRate = 1;
    public required StorageArray inputStorage;
    public required StorageArray outputStorage;

    /// <summary>As wide as the work is done.</summary>
    public required Transform progressBar;

    /// <summary>Seconds for one.</summary>
    public float conversionTime = 2;

    private float time;

    /// <summary>It has enough to work on, and room for what it makes.</summary>
    public bool IsWorking => inputStorage.resourceCount >= conversionRate && !outputStorage.Full();

    /// <summary>One more is done.</summary>
    public event Action? Converted;

    protected override void OnStarted()
    {
        inputStorage.SetupResourceVisual(inputBlock.Inert, isInput: true, conversionRate);
        outputStorage.SetupResourceVisual(outputBlock.Inert, isInput: false, rate: 1);
        time = 0;
        progressBar.LocalScale = Vector3.Zero;
    }

    /// <summary>Nothing changes in the piles while the player holds a block in his hand.</summary>
    protected override void OnUpdate()
    {
        if (!IsWorking) return;
        time += Clock.Delta;
        progressBar.LocalScale = new(Math.Clamp(time / conversionTime, 0, 1), 1, 1);
        if (time < conversionTime || GridManager.Exists(out var grid) && grid.draggedItem != null) return;
        time -= conversionTime;
        progressBar.LocalScale = Vector3.Zero;
        for (int i = 0; i < conversionRate; i++) inputStorage.RemoveResource(tween: true);
        outputStorage.AddResource(addToCount: true, default);
        Converted?.Invoke();
    }
}
