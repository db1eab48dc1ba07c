namespace Quandrel.GrillRush.Content;

using Quandrel.Art;
using Quandrel.GrillRush.Economy;
using Quandrel.Runtime;
using R3;

/// <summary>
/// Gives weight to what was just bought or improved: it lands with a thud and a cloud of dust. What was there before comes back in silence.
/// </summary>
public sealed class Inauguration : Component
{
    private const int Clouds = 26;
    private const float Volume = 1;

    public static readonly ParticleStyle Dust = new()
    {
        Mesh = Diner.Puff, Pass = DrawPass.Soft, Size = 0.5f, SizeSpread = 0.4f, Speed = 2.6f, SpeedSpread = 0.4f, Spread = 90, Gravity = -0.2f,
        Drag = 0.9f, Life = 0.8f, Radius = 0.9f, Growth = 1.6f, Colours = [Rgba.White.Fade(0.75f), new Rgba(255, 236, 200, 180)],
    };

    public required UnlockeableItemBehaviour Item { get; init; }
    public required Particles Cloud { get; init; }

    protected override void OnStarted() => Item.UnlockData.Pairwise().Subscribe(Celebrate).RegisterTo(DestroyToken);

    private void Celebrate((ItemUnlockAndLevel Before, ItemUnlockAndLevel Now) data)
    {
        if (data.Before.Name is null || data.Now.Level <= data.Before.Level) return;
        Cloud.Emit(Clouds);
        if (Scenes.Find<Ears>() is { } ears) ears.Hear(SoundBook.Build, Transform.Position, Volume);
    }
}
