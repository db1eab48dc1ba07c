namespace Quandrel.TitanDash.Content;

using Quandrel.Runtime;

/// <summary>Marks who looks on beside the rainbow.</summary>
internal sealed class CheersAlong : Component;
