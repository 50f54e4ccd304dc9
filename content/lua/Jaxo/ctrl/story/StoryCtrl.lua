-- Tells a story. It opens with { name, whenCovered, whenOver }: the story's package, and what happens behind the curtain
-- before and after it. The story plays by itself and calls back at its moments; a tap on "skip" ends it at once.

local Home = require "Jaxo/scene/Home"
local Language = require "service/Language"

local dialog = {}
StoryCtrl = dialog

local Falls, Rises = 0.2, 0.9 -- seconds of the curtain
local Auto, Night = 0, 2 -- the island's light
local SecondsOfDissolving = 0.8
local Bless = 6 -- a skill in which the keeper raises what they hold

local story -- what the dialog was opened with
local stage -- the story's object, while it is shown
local rising -- the curtain's way up
local isOver

function dialog.GetPanelName() return "story/Story", "story" end

function dialog.Awake(lb)
  lb:AddClick(dialog.skip, dialog.End)
  lb:AddClick(dialog.room, dialog.ShowLine)
end

function dialog.OnCreate(told)
  story, isOver = told, false
  dialog.skip:SetActive(true)
  Timer.new(function()
    story.whenCovered()
    zub.GameSetting.SetGameMainLight(Night)
    Home.ShowIslanders(false)
    ModelUtil.LoadModel("story/" .. story.name, -1, dialog.Begin)
  end, Falls)
end

function dialog.Begin(object)
  stage = object
  if isOver or not stage then return dialog.Leave() end
  for _, language in ipairs(Language.All()) do
    local speech = stage.Transform:Find(language)
    if speech then speech.Object:SetActive(language == Language.Name()) end
  end
  rising = Engine.GraphicTweens.Fade(dialog.curtain, 0, Rises)
end

--- The curtain falls; behind it the game goes on.
function dialog.End()
  if isOver then return end
  isOver = true
  dialog.skip:SetActive(false)
  if rising then rising:Kill() end
  Engine.GraphicTweens.Fade(dialog.curtain, 1, Falls)
  if stage then Timer.new(dialog.Leave, Falls) end
end

function dialog.Leave()
  LuaUtil.DisposeItem(stage)
  stage = nil
  zub.GameSetting.SetGameMainLight(Auto)
  Home.ShowIslanders(true)
  story.whenOver()
  UIController.Close("story/Story")
end

--- A tap beside "skip" shows the whole line.
function dialog.ShowLine()
  Messenger.Broadcast("ClickDuiHua")
  local bubbles = stage and stage.Transform:Find(Language.Name() .. "/StoryUIRoot/UIRoot")
  if bubbles and bubbles.ChildCount > 0 then bubbles:Child(0):Child(0).Object:Get("TypewriterEffect"):QuickShow() end
end

local function actor(name) return stage.Transform:Find(name).Object:Get("Animator") end

-- What happens at the numbered moments of timelines.
local moments = {
  function()
    actor("Watch"):SetInt("skill", Bless)
    actor("Watch"):SetTrigger("tskill")
  end,
  dialog.End,
  function()
    for _, name in ipairs { "Mist", "Moth", "Jelly" } do
      stage.Transform:Find(name).Object:Add("zub.ModelDisappear"):FadeOut(SecondsOfDissolving, true)
    end
  end,
}

TimeLineCallBack = {}

function TimeLineCallBack.CallFun(moment) moments[moment]() end
