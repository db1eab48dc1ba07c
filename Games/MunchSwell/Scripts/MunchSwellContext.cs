namespace Quandrel.MunchSwell;

using Quandrel.Application.GameInitialization;
using Quandrel.Runtime;

/// <summary>A small creature eats whatever is no larger than itself, grows, and throws it all at a boss.</summary>
public sealed class MunchSwellContext : GameContext
{
    private static readonly GameId Id = new("munchswell");

    public override GameId GameId => Id;

    public override string DisplayName => "Munch Swell";

    public override string ShortCode => "mq";

    public override bool HasBoosts => true;

    protected override void InstallContextBindings(Bindings bindings) => bindings.Install<MunchSwellInstaller>();
}
