/*
 * Runs the home page as a view. While the game loads, PrepareView switches the page's parts on one
 * by one; StartView then lets clicks through and starts the music. After that each update watches
 * the Back key, which closes the settings if they are open and otherwise asks whether to quit.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Match.Hud;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>The home page.</summary>
public sealed class MenuViewSprite : AbsView
{
    public static MenuViewSprite? Instance { get; private set; }

    private static bool Ecoute => GameController.IsReady && !LancementPartieClient.enCoursJeu && NativeDialogs.Affiche is null;

    // Behind the loading screen, one part a frame: all of them at once would make its fruit stumble.
    public override IEnumerator<Wait> PrepareView()
    {
        // ToList fixes the choice before the parts are switched off: a lazy query run again would
        // find none active. Parts inactive from the start stay so.
        var parties = Owner.Children.Where(partie => partie.Active).ToList();
        foreach (var partie in parties) partie.Active = false;
        Owner.Look.Alpha = 1;
        for (var i = 0; i < parties.Count; i++)
        {
            parties[i].Active = true;
            // With four parts, Progress goes 0.25, 0.5, 0.75, 1.
            Progress = (i + 1f) / parties.Count;
            yield return Wait.Frame;
        }

        IsDone = true;
    }

    public override void StartView()
    {
        MyClickRaycaster.Enabled = true;
        SoundManager.CallMusic(_IDMusic.Home);
    }

    protected override void OnCreate()
    {
        Instance = this;
        GameController.OnViewAwake(this);
    }

    protected override void OnUpdate()
    {
        if (!Input.IsPressed(Key.Back) || !Ecoute) return;

        if (GestionFicheSettings.Ouverte(Owner) is { } fiche) fiche.Destroy();
        else NativeDialogs.AfficheDialogueOuiNon("", Textes.QuitterQuestion, Textes.Oui, Textes.Non, GameController.QuitKalvoria);
    }

    protected override void OnDestroy()
    {
        // Another home may already have taken Instance; its reference must survive the end of this
        // one.
        if (Instance == this) Instance = null;
    }
}
