namespace Quandrel.GrillRush.Content;

using Quandrel.Runtime;

/// <summary>Belongs on a card at the foot of the picture: as long as it is there, whatever else is to be seen there lies above it.</summary>
internal sealed class MakesRoom : Component
{
    /// <summary>The height of the card with all that stands on it.</summary>
    public const float Height = 596;

    public static bool IsThere => World.Current.Get<Cards>().Open > 0;

    protected override void OnEnabled() => World.Current.Get<Cards>().Open++;

    protected override void OnDisabled() => World.Current.Get<Cards>().Open--;

    private sealed class Cards
    {
        public int Open { get; set; }
    }
}
