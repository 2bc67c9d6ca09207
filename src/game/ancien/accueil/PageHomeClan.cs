using Pellomar.Game.Home;
using Pellomar.Game.Models;

namespace Pellomar.Game.Ancien;

/// <summary>It knows nothing of clans: its one button tries the sharing.</summary>
public sealed class PageHomeClan : AbsPageHome
{
    public PageHomeClan() : base("clan") =>
        _canvas.Add(new Bouton(Textes.EssayerLePartage, Teinte.Bleu, ControllerMenu.ActionPTestShare, 560));

    public static PageHomeClan? Instance { get; private set; }

    protected override void OnCreate() => Instance = this;

    protected override void OnDestroy()
    {
        if (Instance == this) Instance = null;
    }
}
