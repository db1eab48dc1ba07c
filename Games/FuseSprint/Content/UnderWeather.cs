namespace Quandrel.FuseSprint.Content;

using Quandrel.Runtime;

/// <summary>Brings the weather of a level along.</summary>
internal sealed class UnderWeather : Component
{
    public required Weather Weather { get; init; }

    protected override void OnStarted() => Scenes.Find<StadiumAir>()?.Show(Weather);
}
