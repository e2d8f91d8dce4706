namespace Game.UI;

/// <summary>The one place through which every feature shows something on the screen.</summary>
public abstract class KDRUIManager : KDRUIManagerBase<KDRUIManager>
{
}
