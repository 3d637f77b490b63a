namespace LumoGame;

public sealed partial class TaskRoad
{
    private const int TasksBeforeRating = 5;

    /// <summary>From any lower place, a task's view would end below the room's floor.</summary>
    private const float LowestPlace = -.57f;

    private bool listFollows;

    /// <summary>After a show that ends a task: the list opens once the task's lines have been heard.</summary>
    public void ReturnToTasks()
    {
        listFollows = IsBusy;
        // Those lines may have ended the chapter, whose next scene is then on its way.
        if (IsBusy || Tasks.HasChapterEnded || Tasks is { IsChapterDone: true, EndsInFinishScene: true }) return;
        DressUp.Leave();
        Hub.ShowTaskDialog();
    }

    private void ShowFeedBack(DressUpSectionModel entry)
    {
        var afterwards = Step(() => AfterTaskFeedback(entry));
        if (isChoosingAgain)
        {
            afterwards();
            return;
        }
        // The bar of looks no longer covers what lies there.
        if (entry.Section == ChangeSectionType.ChangeSectionTypeRoom
            && entry.task.TaskCameraPos is { Y: < LowestPlace } place)
            MoveCamera(CameraViewPortType.CameraViewPortRoom, place with { Y = LowestPlace });
        TaskFeedbackData.Tell(entry.task, afterwards);
    }

    private void AfterTaskFeedback(DressUpSectionModel entry)
    {
        var again = isChoosingAgain;
        if (entry.Garment == DressUpType.DressUpTypeMeditate && Character is { } character)
            character.MeditateAniamtionCompletion();
        BackToHub();
        if (Tasks.IsStoryLine1() && ABTestManager.Instance.StoryLine1BgCamera == ExpGroup.Exp_2
            && CameraManager.Instance is { } camera)
            camera.ResetView();
        if (again) return;
        var endsChapter = Tasks.IsChapterDone;
        // Whatever opened now would lie over the next scene.
        if (!endsChapter) OfferNextSteps();
        Tasks.CheckNeedSwitchTaskList(autoShowChangeFinishScene: true, autoEnterStory: true);
        if (endsChapter || listFollows) Hub.TaskBtn.ShowProgress(animated: true);
        else PlayFlyTaskParticles(entry);
        if (listFollows) ReturnToTasks();
    }

    private static void OfferNextSteps()
    {
        FirstGuides.ShowNext();
        if (!StoryLineManager.Instance.IsFirstChapter() || Player.Model.FinishTaskIDs.Count >= TasksBeforeRating)
            GradingGuideUI.Show();
    }

    private void BackToHub()
    {
        IsBusy = false;
        isChoosingAgain = false;
        if (!DressUp.IsOn)
        {
            ShowAllChara();
            ResetViewPort();
        }
        Hub.ShowCurrentUI(true);
    }

    /// <summary>Brings the main character back after a guest or a close-up of the second one.</summary>
    public void ShowAllChara()
    {
        if (UpdateCurrentMixSkinManager(Tasks.CurrentConfigModel.characterID)) Character!.Node.Active = true;
    }
}
