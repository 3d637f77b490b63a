/*
 * Pairs a dialog with a panel that adds no behaviour.
 */
namespace LumoGame;

/// <summary>The puzzle's rules.</summary>
public sealed class PhotoPuzzleTipsDialog : PanelDialog<PhotoPuzzleTipsPanel>;

public sealed class PhotoPuzzleTipsPanel : DialogPanel;
