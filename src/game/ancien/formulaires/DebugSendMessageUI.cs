using Pellomar.Game.Home;
using Pellomar.Game.Models;
using Pellomar.Game.Web;

namespace Pellomar.Game.Ancien;

/// <summary>Writes to the support without its web page. It closes at once, and tells nothing of the answer.</summary>
public sealed class DebugSendMessageUI : FormulaireAncien
{
    private readonly Champ sujetinput, Datasinput;

    public DebugSendMessageUI() : base(Textes.EcrireAuSupportAncien)
    {
        sujetinput = Ligne(Textes.ChampSujet);
        Datasinput = Ligne(Textes.ChampMessage);
    }

    public void EnableMe() => Fenetre.Active = true;

    public void EnvoyerMessage()
    {
        ActionsMessagerie.EnvoyerMessage(sujetinput.Texte, Datasinput.Texte, GestionFicheMessagerie.RetourEnvoiMessage);
        MasquerFormulaire();
    }

    protected override void Envoyer() => EnvoyerMessage();
}
