using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;

namespace Pellomar.Game.Home.Shop;

/// <summary>One offer on show, with its button. It follows the offer until it is given another, or destroyed.</summary>
public abstract class Abs_Slot : Element
{
    /// <summary>Three stand side by side.</summary>
    public const float Largeur = 320, Ecart = 26;

    private CustomEvent[] suivis = [];

    protected Abs_Slot(int ID, float largeur, float hauteur)
    {
        this.ID = ID;
        Name = FormattableString.Invariant($"{GetType().Name} {ID}");
        Size = new(largeur, hauteur);
    }

    /// <summary>Its place in its section.</summary>
    public int ID { get; }

    /// <summary>Shows the offer as it is now.</summary>
    public abstract void UpdateDatas();

    /// <summary>Stops following its offer, which would otherwise keep it alive beyond its home.</summary>
    public void Lacher()
    {
        foreach (var suivi in suivis) suivi.RemoveListener(AuChangement);
        suivis = [];
    }

    /// <summary>The page always runs, while what lies on it is deactivated as soon as the player looks elsewhere.</summary>
    protected static void Lancer(IEnumerator<Wait> routine) => HomeBoutiqueSprite.instance?.Run(routine);

    /// <summary>Nothing when the shop has gone meanwhile: the player has left it for a duel, and knows.</summary>
    protected static void DireLEchec(IssueDAchat issue)
    {
        if (issue == IssueDAchat.Echoue && HomeBoutiqueSprite.instance is not null) AffichageInfos.AfficheMessage(Textes.AchatEchoue, TempsMonter: 2.5f);
    }

    /// <summary>Shows its new offer, and again at each of these events.</summary>
    protected void Suivre(params CustomEvent[] changements)
    {
        Lacher();
        suivis = changements;
        foreach (var suivi in suivis) suivi.AddListener(AuChangement);
        UpdateDatas();
    }

    private void AuChangement()
    {
        if (IsDestroyed) Lacher();
        else UpdateDatas();
    }
}
