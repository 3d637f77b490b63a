namespace Framework;

/// <summary>The design tables by row class. Loads end with <see cref="LoadSucceeded{T}"/> or <see cref="LoadFailed{T}"/> of this class.</summary>
public sealed partial class DataTableComponent : FrameworkComponent
{
}
