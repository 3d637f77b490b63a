using System.Reflection;

namespace Game.Tests.Rules;

public sealed class SettingTests
{
    /// <summary>
    /// A copy would lack such a property: its type should be an asset, or the property marked as filled at run time.
    /// </summary>
    [Fact]
    public void Every_property_of_the_engines_components_can_be_copied()
    {
        var lost = Code.Types.Where(type => type.IsSubclassOf(typeof(Component))
                && type.Assembly == typeof(Component).Assembly)
            .SelectMany(type =>
                type.GetProperties(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly)
                .Where(property => property is { CanRead: true, SetMethod.IsPublic: true }
                    && !property.IsDefined(typeof(RuntimeOnlyAttribute))
                    && Setting.Find(type, property.Name) is null)
                .Select(property => $"{type.Name}.{property.Name}"));
        Assert.None(lost);
    }
}
