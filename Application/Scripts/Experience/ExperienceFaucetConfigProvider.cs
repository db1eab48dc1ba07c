/*
 * Loads the experience amounts under one fixed key, with no variant, and hands them out as the
 * read-only interface.
 */
namespace Quandrel.Application.Experience;

using Quandrel.AddressableResources;

/// <summary>Finds the amounts of experience.</summary>
public sealed class ExperienceFaucetConfigProvider : AddressableResourcesProvider<ExperienceFaucetConfig, IExperienceFaucetConfig>
{
    public const string KEY = "Application/ExperienceFaucetConfig";

    protected override IEnumerable<string> AddressableKeys => [KEY];
}
